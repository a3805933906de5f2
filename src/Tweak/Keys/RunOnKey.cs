namespace Ostrikan;

/// Applies bindings when their key sequences are typed, and serves the panel whose controls they name.
public sealed partial class RunOnKey : Component
{
    const int FirstKeyThatTypesNothing = 300;

    /// Those that type or move; one of them in the wrong place begins a sequence anew.
    static readonly Key[] AsciiKeys = [.. Enum.GetValues<Key>().Distinct().Where(key => key is not Key.None && (int)key < FirstKeyThatTypesNothing)];

    public bool showInfo = true;

    /// Seconds.
    public float maxTimeBetweenLetters = 3;

    /// Waits for the next physics step.
    public bool fixedUpdateExecute;

    public ItemsToChange[] itemsToChangeOnUpdate = [];

    KeySequence[] keysItemsOnUpdate = [];
    List<KeySequence> _activateOnFixed = [];

    public static IReadOnlyList<Key> GetAllAsciiKeyCodes() => AsciiKeys;

    protected override void OnStart()
    {
        Setup();
        SetupCanvas();
    }

    protected override void OnFrame()
    {
        if (keysItemsOnUpdate.Length != itemsToChangeOnUpdate.Length) Setup();
        var completed = Check(keysItemsOnUpdate);
        if (fixedUpdateExecute) _activateOnFixed = completed;
        else Activate(completed);
    }

    protected override void OnPhysicsStep()
    {
        Activate(_activateOnFixed);
        _activateOnFixed.Clear();
    }

    public void Setup()
    {
        _activateOnFixed.Clear();
        keysItemsOnUpdate = GetListenerList(itemsToChangeOnUpdate);
    }

    public void RefreshItems()
    {
        if (showInfo) World.Log.Info($"{Name} - RefreshItems");
        Setup();
    }

    /// One whose sequence can't be read is told of, and left out.
    public KeySequence[] GetListenerList(ItemsToChange[] bindings)
    {
        var sequences = new List<KeySequence>();
        foreach (var binding in bindings)
        {
            try { sequences.Add(new(World, binding, maxTimeBetweenLetters)); }
            catch (FormatException e) { World.Log.Error($"Error with {binding} of Sequence {binding.Sequence} ::: {e.Message}"); }
        }
        return [.. sequences];
    }

    /// Those that were completed in this frame.
    public List<KeySequence> Check(KeySequence[] sequences)
    {
        var completed = new List<KeySequence>();
        bool isTyping = IsAsciiKeysDown();
        for (int i = 0; i < sequences.Length; i++)
        {
            int place = i;
            Guard(sequences[i], () =>
            {
                if (sequences[place].IsSequanceChanged) sequences[place] = new(World, sequences[place].Item, maxTimeBetweenLetters);
                if (sequences[place].Update(isTyping)) completed.Add(sequences[place]);
            });
        }
        return completed;
    }

    public void Activate(List<KeySequence> completed)
    {
        foreach (var sequence in completed) Guard(sequence, () => sequence.Activate(showInfo));
    }

    /// For events of the scene.
    public void TriggerUpdate(int index) => itemsToChangeOnUpdate[index].Override(showInfo, "API");

    public bool IsAsciiKeysDown() => Array.Exists(AsciiKeys, Input.KeyPressed);

    void Guard(KeySequence sequence, Action action)
    {
        try { action(); }
        catch (Exception e) { World.Log.Error($"Error in override {sequence}: {(e.InnerException ?? e).Message}"); }
    }
}
