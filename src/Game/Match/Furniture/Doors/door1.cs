namespace Ferrowind;

/// Slides open and shut when somebody who stands before it presses the action key. Bots only open it.
public sealed class door1 : Component
{
    const string ActionKey = "Action";

    public Transform door = null!;

    /// The motor, and the click of the switch.
    public AudioSource? myAudioSource, myAudioSource2;
    public AudioClip? moveSound, actionsound;
    public bool canOpen = true, opendoor;
    public float speed = 2;

    /// How far it moves, in its own axes.
    public Vector3 moveposition;

    Vector3 startposition, oldposition;

    protected override void OnStart() => startposition = oldposition = door.LocalPosition;

    protected override void OnTriggerStay(Collider other)
    {
        bool isPressed = other.Object.Tag switch
        {
            Constants.PlayerTag => Input.Pressed(ActionKey),
            Constants.EnemyTag => !opendoor,
            _ => false,
        };
        if (!canOpen || !isPressed) return;
        myAudioSource2?.PlayOnce(actionsound);
        opendoor = !opendoor;
    }

    protected override void OnFrame()
    {
        SoundMotor(isMoving: door.LocalPosition != oldposition);
        oldposition = door.LocalPosition;
        door.LocalPosition = FastImplementations.MoveTowards(oldposition, opendoor ? startposition + moveposition : startposition, speed * Time.Delta);
    }

    void SoundMotor(bool isMoving)
    {
        if (myAudioSource == null) return;
        if (!isMoving) myAudioSource.Stop();
        else if (!myAudioSource.IsPlaying)
        {
            (myAudioSource.Clip, myAudioSource.Loop) = (moveSound, true);
            myAudioSource.Play();
        }
    }
}
