using System.Runtime.InteropServices;

namespace Tessaro.Engine;

/// <summary>The memory that the drawing libraries take from the C library.</summary>
internal static class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    /// <summary>
    /// Once it has seen a large block freed, Linux's C library keeps such blocks for itself, on a heap for each thread. Then
    /// a released atlas gives nothing back to the system.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetOption(MapThreshold, 256 << 10);
            SetOption(TrimThreshold, 4 << 20); // or the heap would shrink and grow in every frame
            SetOption(MostArenas, 2);
        }
        catch (TypeLoadException)
        {
            // Another C library, which has no such habit.
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
