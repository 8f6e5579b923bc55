using System.Buffers;

namespace Tessaro.Engine;

/// <summary>
/// What is in a list now, to walk through while callbacks change the list. Its array is borrowed, so that nothing is left for the
/// garbage collector.
/// </summary>
internal readonly ref struct Snapshot<T>
    where T : class
{
    private readonly T[] lent;
    private readonly int count;

    public Snapshot(List<T> list)
    {
        count = list.Count;
        lent = ArrayPool<T>.Shared.Rent(count);
        list.CopyTo(lent);
    }

    public ReadOnlySpan<T> All => lent.AsSpan(0, count);

    public void Dispose()
    {
        Array.Clear(lent, 0, count);
        ArrayPool<T>.Shared.Return(lent);
    }
}
