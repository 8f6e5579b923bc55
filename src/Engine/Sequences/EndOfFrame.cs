namespace Tessaro.Engine;

/// <summary>Yielded by a sequence to go on after the frame was drawn.</summary>
public sealed class EndOfFrame
{
    public static readonly EndOfFrame Instance = new();
}
