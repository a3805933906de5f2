#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Storage;

public sealed class Preferences { internal Preferences(World world) { } internal void Advance() { } public int GetInt(string key, int missing = 0) => missing; public float GetFloat(string key, float missing = 0) => missing; public string GetText(string key, string missing = "") => missing; public void Set(string key, int value) { } public void Set(string key, float value) { } public void Set(string key, string value) { } public bool Has(string key) => false; public void Delete(string key) { } public void Save() { } }
public enum SavePlace { Preferences, File }
public abstract class RecordFormat<T> { public abstract void Write(RecordWriter to, T record); public abstract T Read(RecordReader from); }
public sealed class RecordWriter { public void Write<T>(T value) { } } public sealed class RecordReader { public T Read<T>() => default!; }
public sealed class SaveStore
{
    internal SaveStore(World world) { }
    public void Register<T>(RecordFormat<T> format) { } public void Save<T>(string key, T value, SavePlace place, string? password = null) { } public T? Load<T>(string key, SavePlace place, string? password = null) => default;
    public bool Exists(string key, SavePlace place) => false; public void Delete(string key, SavePlace place) { } public IDisposable Together() => throw new NotImplementedException();
}
