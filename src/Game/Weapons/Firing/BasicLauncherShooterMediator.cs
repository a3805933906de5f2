namespace Ferrowind;

/// Offline a hit needs to be told to nobody.
public sealed class BasicLauncherShooterMediator : PlayerFeatureMediator<IBasicLauncherShooterParticipant>
{
    BasicLauncherShooterMediator(IBasicLauncherShooterParticipant feature) : base(feature) { }

    public static BasicLauncherShooterMediator CreateInstance(IBasicLauncherShooterParticipant shooter) => new(shooter);

    public void SendBulletDirectionAndPosition(Vector3 bop, Quaternion bd) => Twin?.SendBulletDirectionAndPosition(bop, bd);
    public void SendFireInfo(int tId, byte aNo) => Twin?.SendFireInfo(tId, aNo);
    public void SendBulletHit(int tId, byte hitCount) => Twin?.SendBulletHit(tId, hitCount);

    public void OnSyncBulletDirectionAndPositionListener(Vector3 bop, Quaternion bd) => Feature.OnSyncBulletDirectionAndPositionListener(bop, bd);
    public void OnSendFireInfoListener(int tId, byte aNo) => Feature.OnSendFireInfoListener(tId, aNo);
    public void OnReceiveBulletHit(int tId, byte hitCount) => Feature.OnReceiveBulletHit(tId, hitCount);

    protected override void Join(IBasicLauncherShooterParticipant participant) => participant.Mediator = this;
}
