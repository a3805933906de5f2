namespace Ferrowind;

/// Slides open and shut, for all, when somebody who stands before it presses the action key. Bots only open it.
public sealed class door1 : Component
{
    const string ActionKey = "Action";

    static readonly WorldValue<List<door1>?> all = new();

    /// Its number in the map.
    public int id;

    public Transform door = null!;

    /// The motor, and the click of the switch.
    public AudioSource? myAudioSource, myAudioSource2;
    public AudioClip? moveSound, actionsound;
    public bool canOpen = true, opendoor;
    public float speed = 2;

    /// How far it moves, in its own axes.
    public Vector3 moveposition;

    Vector3 startposition, oldposition;

    public static IReadOnlyList<door1> All => all.Value ?? [];

    public static door1? Find(int id) => all.Value?.Find(door => door.id == id);

    protected override void OnCreate() => (all.Value ??= []).Add(this);
    protected override void OnDestroy() => all.Value?.Remove(this);
    protected override void OnStart() => startposition = oldposition = door.LocalPosition;

    /// The players of other computers have their own game, which tells what they do.
    protected override void OnTriggerStay(Collider other)
    {
        bool isPressed = other.Object.Tag switch
        {
            Constants.PlayerTag => Input.Pressed(ActionKey),
            Constants.EnemyTag => !opendoor && (other.Object.Root.Get<PlayerManager>() is not { } player || player.RunsHere),
            _ => false,
        };
        if (!canOpen || !isPressed) return;
        Move(!opendoor);
        other.Object.Root.Get<PlayerTracesBinding>()?.AskForDoor(id, opendoor);
    }

    public void Move(bool isOpen)
    {
        if (opendoor == isOpen) return;
        myAudioSource2?.PlayOnce(actionsound);
        opendoor = isOpen;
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
