using System.Threading;

namespace Tessaro.Engine;

/// <summary>
/// Left to itself, the collector waits until the garbage takes about as much memory as the game. An idle game makes so little
/// that what loading has left, and the drawing libraries' memory behind it, would stay for hours.
/// </summary>
public static class GarbageWatch
{
    private const long MostGarbage = 12 << 20;

    /// <summary>A collection during which the game goes on frees objects, but leaves gaps between the others.</summary>
    private const long MostGaps = 24 << 20;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(5);

    private static Timer? timer;
    private static bool hasGaps;

    internal static void Start() => timer ??= new Timer(static _ => Look(), null, BetweenLooks, BetweenLooks);

    /// <summary>Whether the last look found so many gaps that the game should stop to close them. Each look tells it once.</summary>
    internal static bool ReportsGaps() => Interlocked.Exchange(ref hasGaps, false);

    /// <summary>Gives back all that the game doesn't use. It stops the game for a moment, so nobody should be playing.</summary>
    public static void CloseGaps()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.GiveBackGaps();
    }

    private static void Look()
    {
        hasGaps = GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes > UsedAfterLastCollection() + MostGaps;
        if (GC.GetTotalMemory(forceFullCollection: false) > UsedAfterLastCollection() + MostGarbage)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // the game goes on meanwhile
    }

    private static long UsedAfterLastCollection()
    {
        var (stopping, beside) = (GC.GetGCMemoryInfo(GCKind.FullBlocking), GC.GetGCMemoryInfo(GCKind.Background));
        var last = stopping.Index > beside.Index ? stopping : beside;
        return last.HeapSizeBytes - last.FragmentedBytes;
    }
}
