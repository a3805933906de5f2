/*
 * Carries a launcher's shots and hits between the games. Each Send method names the listener that
 * is to run on the receiving side, and the listener hands the values to the Mediator. The two
 * sealed classes differ only in their interface, for the local network or for rooms.
 */
namespace Ferrowind;

/// Whom a player has hit, and where his launcher's shots begin.
public abstract class BasicLauncherShooterBinding : PlayerBinding, IBasicLauncherShooterParticipant
{
    /// <summary>
    /// While this is null, messages that arrive are dropped silently.
    /// </summary>
    [field: NotCopied] public BasicLauncherShooterMediator? Mediator { get; set; }

    public void SendBulletDirectionAndPosition(Vector3 bop, Quaternion bd) => Send(OnSyncBulletDirectionAndPositionListener, bop, bd);
    public void SendFireInfo(int tId, byte aNo) => Send(OnSendFireInfoListener, tId, aNo);
    public void SendBulletHit(int tId, byte hitCount) => Send(OnReceiveBulletHit, tId, hitCount);

    /// <summary>
    /// These strings name the message on the local network; the C# method can't replace them.
    /// </summary>
    [Lan("CmdSendBulletDirectionAndPosition", "EventBulletDirectionAndPositionSend")]
    public void OnSyncBulletDirectionAndPositionListener(Vector3 bop, Quaternion bd) => Mediator?.OnSyncBulletDirectionAndPositionListener(bop, bd);

    [Lan("CmdSendFireInfo", "EventFireInfoSend")]
    public void OnSendFireInfoListener(int tId, byte aNo) => Mediator?.OnSendFireInfoListener(tId, aNo);

    [Lan("CmdSendBulletHit", "EventBulletHitSend")]
    public void OnReceiveBulletHit(int tId, byte hitCount) => Mediator?.OnReceiveBulletHit(tId, hitCount);
}

public sealed class BasicLauncherShooterUnet : BasicLauncherShooterBinding, ILanBehaviour;

public sealed class BasicLauncherShooterPhoton : BasicLauncherShooterBinding, IRoomBehaviour;
