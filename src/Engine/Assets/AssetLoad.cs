namespace Ferrowind.Engine.Assets;

/// A load that runs beside the game.
public sealed class AssetLoad<T> : IAssetLoad where T : class
{
    readonly AssetStore store;
    readonly string path;
    volatile bool isRead;

    /// Turns true at the start of a frame.
    public bool Done { get; private set; }

    /// Null until then, and when there is no such asset.
    public T? Result { get; private set; }

    internal AssetLoad(AssetStore store, string path)
    {
        (this.store, this.path) = (store, path);
        ThreadPool.QueueUserWorkItem(_ => Read());
    }

    void Read()
    {
        try
        {
            store.ReaderOf<T>().Prepare(path);
        }
        catch (Exception)
        {
            // Loading meets the same fault again, on the world's thread, and reports it.
        }
        isRead = true;
    }

    bool IAssetLoad.TryFinish(bool wait)
    {
        if (!isRead && !wait) return false;
        Result = store.Load<T>(path);
        return Done = true;
    }
}
