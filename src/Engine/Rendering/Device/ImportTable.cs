using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Rendering.Device;

/// Where a loaded library of Linux finds the functions of others that it calls.
internal sealed unsafe class ImportTable
{
    const int End = 0, LateSize = 2, Names = 5, Symbols = 6, Imports = 7, ImportsSize = 8, LateImports = 23;
    const string OwnMemory = "/proc/self/mem";

    // As the system lays them out
    record struct Library(nint Start, nint Path, nint Entries, nint Next);
    record struct Entry(nint Kind, nint Value);
    record struct Import(nint Place, uint Kind, uint Symbol, nint Offset);
    record struct Symbol(uint Name, uint Kind, nint Value, nint Size);

    readonly Library library;

    ImportTable(Library library) => this.library = library;

    /// Of all libraries whose path contains this.
    public static IEnumerable<ImportTable> Find(string path)
    {
        for (nint at = NativeLibrary.GetMainProgramHandle(); at != 0;)
        {
            var library = Marshal.PtrToStructure<Library>(at);
            if (Marshal.PtrToStringUTF8(library.Path)?.Contains(path, StringComparison.Ordinal) == true) yield return new(library);
            at = library.Next;
        }
    }

    /// From now on the library calls the second function instead of the first, if it knows both. It must have called the second one before:
    /// some addresses are only found at the first call.
    public void Redirect(string function, string to)
    {
        nint place = PlaceOf(function), target = PlaceOf(to);
        if (place == 0 || target == 0) return;
        try
        {
            // Unlike a pointer, this also writes into pages that may only be read.
            using var memory = File.OpenHandle(OwnMemory, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
            RandomAccess.Write(memory, new ReadOnlySpan<byte>((void*)target, sizeof(nint)), place);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { } // a system that forbids it
    }

    nint PlaceOf(string function)
    {
        nint place = PlaceOf(function, LateImports, LateSize);
        return place != 0 ? place : PlaceOf(function, Imports, ImportsSize);
    }

    nint PlaceOf(string function, int table, int size)
    {
        var symbols = (Symbol*)Address(Symbols);
        foreach (var import in new ReadOnlySpan<Import>((void*)Address(table), (int)(Value(size) / sizeof(Import))))
        {
            if (import.Symbol != 0 && Marshal.PtrToStringUTF8(Address(Names) + (nint)symbols[import.Symbol].Name) == function)
                return library.Start + import.Place;
        }
        return 0;
    }

    /// Some systems count from the start of the library.
    nint Address(int kind) => Value(kind) is var value && value < library.Start ? library.Start + value : value;

    nint Value(int kind)
    {
        for (var entry = (Entry*)library.Entries; entry->Kind != End; entry++)
            if (entry->Kind == kind) return entry->Value;
        return 0;
    }
}
