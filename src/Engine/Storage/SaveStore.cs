namespace Ferrowind.Engine.Storage;

/// Keeps values and records of the game by key, encrypted when a password is given.
public sealed class SaveStore
{
    const string Plain = "plain:", Closed = "closed:";

    readonly DataFile file;
    readonly Dictionary<Type, IRecordFormat> formats = [];
    int together;

    internal SaveStore(DataFile file) => this.file = file;

    public void Register<T>(RecordFormat<T> format) => formats[typeof(T)] = format;

    /// The value is on the disk when this returns, or, inside Together, when that ends. Throws when it can't be saved.
    public void Save<T>(string key, T value, SavePlace place, string? password = null)
    {
        using var bytes = new MemoryStream();
        new RecordWriter(new(bytes), formats).Write(value);
        file.Set(Name(place), key, password == null
            ? Plain + Convert.ToBase64String(bytes.ToArray())
            : Closed + Convert.ToBase64String(Seal.Close(bytes.ToArray(), Name(place) + " " + key, password)));
        if (together == 0) file.Write();
    }

    /// The type's default when there is no such value, or it can't be read as this type with this password.
    public T? Load<T>(string key, SavePlace place, string? password = null)
    {
        if (file.Get(Name(place), key) is not { } text || !text.StartsWith(password == null ? Plain : Closed, StringComparison.Ordinal)) return default;
        try
        {
            var bytes = Convert.FromBase64String(text[(text.IndexOf(':') + 1)..]);
            if (password != null) bytes = Seal.Open(bytes, Name(place) + " " + key, password);
            using var from = new BinaryReader(new MemoryStream(bytes));
            return new RecordReader(from, formats).Read<T>();
        }
        catch (Exception e) when (e is not NotSupportedException)
        {
            return default;
        }
    }

    public bool Exists(string key, SavePlace place) => file.Has(Name(place), key);

    public void Delete(string key, SavePlace place)
    {
        file.Remove(Name(place), key);
        if (together == 0) file.Write();
    }

    /// All saves until this is disposed reach the disk in one write.
    public IDisposable Together()
    {
        together++;
        return new OneWrite(this);
    }

    static string Name(SavePlace place) => place == SavePlace.Preferences ? "saved" : "file";

    sealed class OneWrite(SaveStore store) : IDisposable
    {
        bool isOver;

        public void Dispose()
        {
            if (isOver) return;
            isOver = true;
            if (--store.together == 0) store.file.Write();
        }
    }
}
