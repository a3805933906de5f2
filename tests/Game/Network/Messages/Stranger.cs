namespace Ferrowind.Tests;

/// The player of another computer, as a match here shows him. What is said to his bindings has come from there.
static class Stranger
{
    public const int Id = 132;
    const float SecondsToStart = 1;

    public static PlayerManager Enter(MatchRun match, int soldier = 2)
    {
        var stranger = match.Ask(() =>
        {
            var template = PrefabManager.Instance.GetLanPlayerPrefab(soldier);
            return SceneObject.Build(() =>
            {
                var body = template.Object.Copy(MatchRun.Manager.GetSpawnPositionAt(soldier, MatchRun.Me), Quaternion.Identity);
                body.Get<LanObject>()!.NetId = Id;
                return body;
            }).Get<PlayerManager>()!;
        });
        match.Do(() => stranger.Hear<PlayerIdUnet>().SetReceivedPlayerName("Anna"));
        match.Run(SecondsToStart);
        return stranger;
    }

    public static T Hear<T>(this PlayerManager stranger) where T : NetworkBehaviour => stranger.Object.Get<T>()!;
}
