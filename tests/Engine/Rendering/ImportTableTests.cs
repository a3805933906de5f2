using System.Runtime.InteropServices;
using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

public sealed unsafe class ImportTableTests
{
    const string Library = "libSystem.Native.so"; // its table may only be read

    [Fact]
    public void A_library_calls_another_function_than_it_was_built_for()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var folder = new TemporaryFolder();
        string copy = folder.File("copy.so");
        File.Copy(Path.Combine(Path.GetDirectoryName(typeof(object).Assembly.Location)!, Library), copy);
        var askProcessor = (delegate* unmanaged<int>)NativeLibrary.GetExport(NativeLibrary.Load(copy), "SystemNative_SchedGetCpu");

        var table = Assert.Single(ImportTable.Find(copy));
        table.Redirect("sched_getcpu", to: "a function that it doesn't call");
        Assert.NotEqual(Environment.ProcessId, askProcessor());
        table.Redirect("sched_getcpu", to: "getpid");
        Assert.Equal(Environment.ProcessId, askProcessor());
    }
}
