using System.Text;

namespace Ferrowind.Engine.Storage;

/// Backups, scanners and the like hold a file for a moment: that is no damage.
static class HeldFile
{
    const int Tries = 15, MillisecondsBetweenTries = 100;

    /// What systems say of a file that another program holds: two of Windows, one of Linux, one of macOS.
    static readonly int[] errors = [32, 33, 11, 35];

    public static bool Means(IOException error) => errors.Contains(error.HResult & 0xFFFF);

    /// Waits until it is let go of. Null for what can't be read for any other reason.
    public static string? Read(string file)
    {
        using var pause = new ManualResetEventSlim();
        for (int tries = 1; ; tries++)
        {
            try { return File.ReadAllText(file, Encoding.Latin1); }
            catch (IOException e) when (Means(e))
            {
                if (tries > Tries) throw new FilesHeldException(file);
                pause.Wait(MillisecondsBetweenTries);
            }
            catch (Exception e) when (DataFile.IsDiskTrouble(e)) { return null; }
        }
    }
}
