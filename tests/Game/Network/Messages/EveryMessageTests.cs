using System.Reflection;

namespace Ferrowind.Tests;

public sealed class EveryMessageTests
{
    const float UntilAllHaveHeard = 2;

    static readonly Dictionary<Type, object> values = new()
    {
        [typeof(int)] = 1, [typeof(byte)] = (byte)1, [typeof(bool)] = true, [typeof(float)] = 1f, [typeof(string)] = "1", [typeof(Vector3)] = Vector3.UnitY,
        [typeof(Quaternion)] = Quaternion.Identity, [typeof(Colour)] = Colour.White,
    };

    /// Whoever leads and whoever follows says everything once. Nobody logs an error, and each hears of the other's kill.
    [Theory, InlineData(Road.QuickPlay), InlineData(Road.LocalNetwork)]
    public void Everything_that_can_be_said_is_heard(Road road)
    {
        using var company = new Company(road, GameMode.DeathMatch, 2).Begin();
        var ofThisRoad = road == Road.QuickPlay ? typeof(IRoomBehaviour) : typeof(ILanBehaviour);
        string[] all = [.. typeof(PlayerBinding).Assembly.GetTypes()
            .Where(type => type.IsSealed && type.IsAssignableTo(ofThisRoad) && type.BaseType!.Name.EndsWith("Binding", StringComparison.Ordinal))
            .Select(type => type.Name).Order()];
        foreach (var game in company.Games) SeveralGames.Do(game, () =>
        {
            var speakers = game.Objects.All<NetworkBehaviour>().SelectMany(one => one.Object.GetAll<NetworkBehaviour>())
                .Where(speaker => speaker is PlayerBinding player ? player.IsLocalPlayer() : all.Contains(speaker.GetType().Name)).ToArray();
            Assert.Equal(all, speakers.Select(speaker => speaker.GetType().Name).Distinct().Order());
            foreach (var speaker in speakers)
                foreach (var operation in Operations(speaker))
                    operation.Invoke(speaker, [.. operation.GetParameters().Select(parameter => values[parameter.ParameterType])]);
        });
        company.Run(UntilAllHaveHeard);
        Assert.All(company.Ask(() => GameManager.Instance!.playerList.Values.Any(player => !player.RunsHere && player.playerMissionProgress.NoOfKills == 1)),
            Assert.True);
    }

    /// What the game calls to speak. What others call here carries an attribute, or passes on what they have said.
    static IEnumerable<MethodInfo> Operations(NetworkBehaviour speaker) =>
        from contract in speaker.GetType().GetInterfaces()
        where contract.Name.EndsWith("Participant", StringComparison.Ordinal)
        from operation in speaker.GetType().GetInterfaceMap(contract).TargetMethods
        where !operation.IsSpecialName && !operation.IsDefined(typeof(LanAttribute)) && !operation.IsDefined(typeof(RoomAttribute))
            && !operation.Name.EndsWith("Received", StringComparison.Ordinal)
        select operation;
}
