namespace Tessaro.Core;

public sealed class Pair<T>(T left, T right)
{
    public T Left { get; set; } = left;

    public T Right { get; set; } = right;
}
