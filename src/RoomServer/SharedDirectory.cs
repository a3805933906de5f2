using System.Net;
using System.Net.Sockets;
using StackExchange.Redis;

namespace Ferrowind.Rooms.Service;

/// The directory that several servers share, in a Redis that only they can reach. What isn't told again ends by itself.
sealed class SharedDirectory : IRoomDirectory, IDisposable
{
    const int Life = 15, BetweenTries = 1000;
    const string Room = "room:", Offered = "offered:";

    const string TellScript = """
        local owner = redis.call('GET', KEYS[1])
        if owner and owner ~= ARGV[1] then return end
        redis.call('SET', KEYS[1], ARGV[1], 'EX', ARGV[2])
        if ARGV[4] == '0' then redis.call('ZREM', KEYS[2], ARGV[3]) return end
        local time = redis.call('TIME')
        redis.call('ZADD', KEYS[2], 'NX', time[1] * 1000000 + time[2], ARGV[3])
        redis.call('EXPIRE', KEYS[2], ARGV[2])
        """;

    const string FindScript = """
        while true do
          local room = redis.call('ZRANGE', KEYS[1], 0, 0)[1]
          if not room then return nil end
          local address = redis.call('GET', ARGV[1] .. room)
          if address then return {room, address} end
          redis.call('ZREM', KEYS[1], room)
        end
        """;

    const string ForgetScript = """
        if redis.call('GET', KEYS[1]) ~= ARGV[1] then return end
        redis.call('DEL', KEYS[1])
        redis.call('ZREM', KEYS[2], ARGV[2])
        """;

    readonly string address;
    readonly ConnectionMultiplexer redis;
    readonly IDatabase database;

    /// The address is where players find this server.
    public SharedDirectory(string place, string address, string? password = null)
    {
        this.address = address;
        var options = ConfigurationOptions.Parse(place);
        options.Password = password;
        options.AbortOnConnectFail = false;
        options.BacklogPolicy = BacklogPolicy.FailFast;
        options.IncludeDetailInExceptions = false;
        options.ReconnectRetryPolicy = new LinearRetry(BetweenTries);
        redis = ConnectionMultiplexer.Connect(options);
        database = redis.GetDatabase();
    }

    public Task<bool> Claim(string room) => database.StringSetAsync(Room + room, address, TimeSpan.FromSeconds(Life), When.NotExists);

    public Task Tell(string room, string kind, bool isOffered) =>
        database.ScriptEvaluateAsync(TellScript, [Room + room, Offered + kind], [address, Life, room, isOffered]);

    public async Task<string?> Find(string room) => await database.StringGetAsync(Room + room);

    public async Task<(string Room, string Address)?> FindOffered(string kind)
    {
        var found = await database.ScriptEvaluateAsync(FindScript, [Offered + kind], [Room]);
        return (string[]?)found is [var room, var address] ? (room, address) : null;
    }

    public Task Forget(string room, string kind) => database.ScriptEvaluateAsync(ForgetScript, [Room + room, Offered + kind], [address, room]);

    public void Dispose() => redis.Dispose();
}
