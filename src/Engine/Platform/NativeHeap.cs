using System.Runtime.InteropServices;
using System.Threading;

namespace Tessaro.Engine;

/// <summary>The memory that the drawing libraries take from the C library.</summary>
internal static class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private static readonly TimeSpan BetweenTrims = TimeSpan.FromSeconds(10);

    private static Timer? trimming;

    /// <summary>
    /// Once it has seen a large block freed, Linux's C library keeps such blocks for itself, on a heap for each thread. Then
    /// a released atlas gives nothing back to the system. To be called before the game starts threads: one that has a heap of
    /// its own by then keeps it.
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
            Trim(0); // throws here, not on the timer's thread, if there is no such function
            trimming ??= new Timer(static _ => Trim(0), null, BetweenTrims, BetweenTrims);
        }
        catch (TypeLoadException)
        {
            // Another C library, which has no such habit.
        }
    }

    /// <summary>Gives back the gaps that small blocks have left, without waiting for the timer.</summary>
    public static void GiveBackGaps()
    {
        if (trimming is not null)
            Trim(0);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);

    [DllImport("libc", EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint spare);
}
