namespace Ferrowind.Engine.Storage;

/// Keeps values and records of the game by key, encrypted when a password is given.
public sealed class SaveStore
{
    const string Plain = "plain:", Closed = "closed:", InPreferences = "saved", InFile = "file";

    /// Of worlds that keep nothing.
    static readonly string passwordOfThisRun = KeyFiles.NewKey();

    readonly DataFile file;
    readonly Dictionary<Type, IRecordFormat> formats = [];
    readonly LaterValues later = new();
    readonly HashSet<(SavePlace, string)> unreadable = [];
    string? ownPassword;
    int together;

    internal SaveStore(DataFile file) => this.file = file;

    /// Another program plays with the first player's data, so that this one has other data.
    public bool IsSecondPlayer => file.IsSecond;

    /// The disk doesn't take them just now: they would be gone with the program's end.
    public bool AreWaiting => file.IsFailing;

    public void Register<T>(RecordFormat<T> format) => formats[typeof(T)] = format;

    /// Tries for a second or two, for the last moments of a program. Tells whether all of them are on the disk.
    public bool WritePatiently() => file.TryWritePatiently();

    /// Takes the first player's data when the other program has ended. Whatever was read before is another player's.
    public bool TryBecomeFirstPlayer()
    {
        if (!file.TryBecomeFirst()) return false;
        ownPassword = null;
        unreadable.Clear();
        return true;
    }

    /// The next thing that the player should know about his files, once.
    public bool TryTakeReport(out FileReport report) => file.TryTakeReport(out report);

    /// The one that this player's saves have: what he has keeps its own, a new player gets the given one, or else one that is made for him
    /// and kept beside his data. Saves that none opens are put aside.
    public string Password(string? given) => ownPassword ??= ChoosePassword(given);

    /// The value is on the disk when this returns, or, inside Together, when that ends.
    /// What the disk doesn't take waits for the next write, and the player is told.
    public void Save<T>(string key, T value, SavePlace place, string? password = null)
    {
        using var bytes = new MemoryStream();
        new RecordWriter(new(bytes), formats, later).Write(value);
        if (unreadable.Remove((place, key))) file.PutAside(FileTrouble.Lost);
        file.Set(Name(place), key, password == null
            ? Plain + Convert.ToBase64String(bytes.ToArray())
            : Closed + Convert.ToBase64String(Seal.Close(bytes.ToArray(), NameOf(Name(place), key), password)));
        if (together == 0) file.TryWrite();
    }

    /// The type's default when there is no such value, or it can't be read as this type with this password.
    public T? Load<T>(string key, SavePlace place, string? password = null)
    {
        if (file.Get(Name(place), key) is not { } text) return default;
        try
        {
            if (!text.StartsWith(password == null ? Plain : Closed, StringComparison.Ordinal)) throw new InvalidDataException("Encrypted, or not");
            var bytes = password == null ? Bytes(text) : Seal.Open(Bytes(text), NameOf(Name(place), key), password);
            using var from = new BinaryReader(new MemoryStream(bytes));
            var value = new RecordReader(from, formats, later).Read<T>();
            unreadable.Remove((place, key));
            return value;
        }
        catch (Exception e) when (e is not NotSupportedException)
        {
            unreadable.Add((place, key));
            return default;
        }
    }

    public bool Exists(string key, SavePlace place) => file.Has(Name(place), key);

    public void Delete(string key, SavePlace place)
    {
        file.Remove(Name(place), key);
        if (together == 0) file.TryWrite();
    }

    /// All that was saved with this password, in the clear: for another computer's saves, whose password is another one.
    public SortedDictionary<string, byte[]> Open(string password)
    {
        var opened = new SortedDictionary<string, byte[]>(StringComparer.Ordinal);
        foreach (var save in file.Values.Where(IsClosed))
            if (TryOpen(save, password) is { } value) opened[NameOf(save.Place, save.Key)] = value;
        return opened;
    }

    /// In place of all that Open gives.
    public void Replace(IReadOnlyDictionary<string, byte[]> opened, string password)
    {
        var closed = opened.Where(save => save.Key.Split(' ', 2) is [InPreferences or InFile, _])
            .Select(save => (Name: save.Key.Split(' ', 2), Value: Closed + Convert.ToBase64String(Seal.Close(save.Value, save.Key, password)))).ToArray();
        using var _ = Together();
        foreach (var (place, key, _) in file.Values.Where(IsClosed).ToArray()) file.Remove(place, key);
        foreach (var (name, value) in closed) file.Set(name[0], name[1], value);
        unreadable.Clear();
    }

    /// All saves until this is disposed reach the disk in one write.
    public IDisposable Together() => Begin(file.TryWrite);

    /// The same, but nobody waits for the disk: for moments at which the picture must not halt.
    public IDisposable InPassing() => Begin(() => file.WriteInBackground());

    OneWrite Begin(Action write)
    {
        together++;
        return new OneWrite(this, write);
    }

    string ChoosePassword(string? given)
    {
        if (file.Keys is not { } keys) return given ?? passwordOfThisRun;
        var saves = file.Values.Where(IsClosed).ToArray();
        string[] known = [.. new[] { given }.OfType<string>(), .. keys.Keys];
        string best = known.MaxBy(key => saves.Count(each => TryOpen(each, key) != null)) ?? KeyFiles.NewKey();
        if (best != given) keys.Use(best);

        var lost = saves.Where(each => TryOpen(each, best) == null).ToArray();
        foreach (var (place, key, _) in lost) file.Lose(place, key);
        if (lost.Length > 0) file.PutAside(FileTrouble.Lost);
        else if (keys.ReplacesAny) file.PutAside(FileTrouble.Restored);
        return best;
    }

    static string Name(SavePlace place) => place == SavePlace.Preferences ? InPreferences : InFile;
    static string NameOf(string place, string key) => place + " " + key;
    static byte[] Bytes(string text) => Convert.FromBase64String(text[(text.IndexOf(':') + 1)..]);

    static bool IsClosed((string Place, string Key, string Value) save) => save.Value.StartsWith(Closed, StringComparison.Ordinal);

    static byte[]? TryOpen((string Place, string Key, string Value) save, string password)
    {
        try { return Seal.Open(Bytes(save.Value), NameOf(save.Place, save.Key), password); }
        catch (Exception e) when (e is System.Security.Cryptography.CryptographicException or FormatException or ArgumentException) { return null; }
    }

    sealed class OneWrite(SaveStore store, Action write) : IDisposable
    {
        bool isOver;

        public void Dispose()
        {
            if (isOver) return;
            isOver = true;
            if (--store.together == 0) write();
        }
    }
}
