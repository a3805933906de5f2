namespace Ferrowind;

public interface IBasicLauncherShooterParticipant : IPlayerParticipant
{
    BasicLauncherShooterMediator? Mediator { get; set; }

    void SendBulletDirectionAndPosition(Vector3 bop, Quaternion bd);
    void OnSyncBulletDirectionAndPositionListener(Vector3 bop, Quaternion bd);
    void SendFireInfo(int tId, byte aNo);
    void OnSendFireInfoListener(int tId, byte aNo);
    void SendBulletHit(int tId, byte hitCount);
    void OnReceiveBulletHit(int tId, byte hitCount);
}
