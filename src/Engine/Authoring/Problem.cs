namespace Tessaro.Engine;

/// <summary>Something wrong in an authored file, and what to do about it.</summary>
public sealed record Problem(Place Place, string Text)
{
    public override string ToString() => $"{Place}: {Text}";
}
