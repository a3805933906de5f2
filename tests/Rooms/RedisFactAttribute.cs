namespace Ferrowind.Rooms.Tests;

/// A test that needs the program redis-server.
sealed class RedisFactAttribute : FactAttribute
{
    public RedisFactAttribute()
    {
        string[] folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        if (!folders.Any(folder => File.Exists(Path.Combine(folder, "redis-server")))) Skip = "redis-server isn't installed";
    }
}
