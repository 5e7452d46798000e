using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What helps when the processor draws instead of a graphics card: in tests, in virtual machines, on old computers.</summary>
public static partial class SoftwareGl
{
    private const int TrimThreshold = -1, TopPad = -2, MmapThreshold = -3, Megabyte = 1 << 20;

    public static bool IsUsed { get; private set; }

    internal static void Look(GL gl)
    {
        string name = gl.GetStringS(StringName.Renderer) ?? "";
        IsUsed = name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("softpipe", StringComparison.OrdinalIgnoreCase)
            || name.Contains("swiftshader", StringComparison.OrdinalIgnoreCase);
        if (IsUsed && OperatingSystem.IsLinux())
        {
            KeepMemory();
        }
    }

    /// <summary>
    /// Mesa takes fresh memory for the vertices of each draw call. By default the C library hands it back to the system each time,
    /// which took half of the time of a frame with a hundred figures.
    /// </summary>
    private static void KeepMemory()
    {
        try
        {
            _ = SetMallocOption(MmapThreshold, 32 * Megabyte);
            _ = SetMallocOption(TrimThreshold, 512 * Megabyte);
            _ = SetMallocOption(TopPad, 32 * Megabyte);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library without such a choice.
        }
    }

    /// <summary>Gives back what loading took for a moment: <see cref="KeepMemory"/> made the C library hold it.</summary>
    public static void TrimMemory()
    {
        if (IsUsed && OperatingSystem.IsLinux())
        {
            try
            {
                _ = TrimMalloc(0);
            }
            catch (EntryPointNotFoundException)
            {
                // Another C library.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimMalloc(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetMallocOption(int option, int value);
}
