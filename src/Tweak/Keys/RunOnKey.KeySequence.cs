namespace Ostrikan;

public sealed partial class RunOnKey
{
    /// How far the keys of a binding have been typed.
    public sealed class KeySequence
    {
        readonly World world;
        readonly Key[][] _sequences;
        readonly string _oldSeq;
        readonly float _maxTimeBetweenInput;

        double _lastEntryTime;
        int _seqIndex;

        /// Throws a FormatException that says where the sequence is wrong.
        public KeySequence(World world, ItemsToChange binding, float maxTimeBetweenInput)
        {
            (this.world, Item, _oldSeq, _maxTimeBetweenInput) = (world, binding, binding.Sequence, maxTimeBetweenInput);
            _sequences = new SequenceReader(binding).Read();
        }

        public ItemsToChange Item { get; }
        public bool IsSequanceChanged => Item.Sequence != _oldSeq;

        /// Whether it was completed in this frame. One without steps always is.
        public bool Update(bool asciiKeysDown)
        {
            if (Item.disabled) return false;
            if (world.Time.Real - _lastEntryTime > _maxTimeBetweenInput) _seqIndex = 0;
            if (_sequences.Length > 0) Look(_sequences[_seqIndex], asciiKeysDown);
            if (_seqIndex < _sequences.Length) return false;
            _seqIndex = 0;
            return true;
        }

        public void Activate(bool showInfo) => Item.Override(showInfo, $"Event -{Item.Sequence}-");

        public string SequencesToString() =>
            $"{_sequences.Length}. {string.Concat(_sequences.Select(step => $" ({step.Length}):{string.Join(" , ", step)}\n"))}";

        /// The last key has to go down while the others are held.
        void Look(Key[] step, bool asciiKeysDown)
        {
            if (!world.Input.KeyPressed(step[^1]))
            {
                if (asciiKeysDown && world.Input.Typed.Length > 0) _seqIndex = 0;
                return;
            }
            for (int i = 0; i < step.Length - 1; i++)
                if (!world.Input.KeyHeld(step[i])) return;
            _seqIndex++;
            _lastEntryTime = world.Time.Real;
        }
    }
}
