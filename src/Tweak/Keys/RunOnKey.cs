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

    /// The sequence of a binding that can't be read, as it was told of.
    readonly Dictionary<ItemsToChange, string> unreadable = [];

    KeySequence[] keysItemsOnUpdate = [];
    int bindingsRead;
    List<KeySequence> _activateOnFixed = [];

    public static IReadOnlyList<Key> GetAllAsciiKeyCodes() => AsciiKeys;

    protected override void OnStart()
    {
        Setup();
        SetupCanvas();
    }

    protected override void OnFrame()
    {
        if (bindingsRead != itemsToChangeOnUpdate.Length || IsAnyMended()) Setup();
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
        bindingsRead = itemsToChangeOnUpdate.Length;
    }

    public void RefreshItems()
    {
        if (showInfo) World.Log.Info($"{Name} - RefreshItems");
        Setup();
    }

    /// One whose sequence can't be read is told of once, and left out until somebody has mended it.
    public KeySequence[] GetListenerList(ItemsToChange[] bindings) => [.. bindings.Select(Read).OfType<KeySequence>()];

    /// Those that were completed in this frame.
    public List<KeySequence> Check(KeySequence[] sequences)
    {
        var completed = new List<KeySequence>();
        bool isTyping = IsAsciiKeysDown();
        for (int i = 0; i < sequences.Length; i++)
        {
            if (sequences[i].IsSequanceChanged)
            {
                if (Read(sequences[i].Item) is not { } changed) continue;
                sequences[i] = changed;
            }
            var sequence = sequences[i];
            Guard(sequence, () =>
            {
                if (sequence.Update(isTyping)) completed.Add(sequence);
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

    KeySequence? Read(ItemsToChange binding)
    {
        if (unreadable.TryGetValue(binding, out string? told) && told == binding.Sequence) return null;
        unreadable.Remove(binding);
        try
        {
            return new(World, binding, maxTimeBetweenLetters);
        }
        catch (FormatException e)
        {
            unreadable[binding] = binding.Sequence;
            World.Log.Error($"Error with {binding} of Sequence {binding.Sequence} ::: {e.Message}");
            return null;
        }
    }

    bool IsAnyMended()
    {
        foreach (var (binding, told) in unreadable)
            if (binding.Sequence != told) return true;
        return false;
    }

    void Guard(KeySequence sequence, Action action)
    {
        try { action(); }
        catch (Exception e) { World.Log.Error($"Error in override {sequence}: {(e.InnerException ?? e).Message}"); }
    }
}
