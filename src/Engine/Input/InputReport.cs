using System.Numerics;

namespace Tessaro.Engine;

/// <summary>One thing that happened to a pointer or key, kept until the next frame.</summary>
internal readonly record struct InputReport(InputKind Kind, int Pointer = 0, Vector2 Position = default)
{
    public Vector2 Steps { get; init; }

    public Key Key { get; init; }

    public string Text { get; init; } = "";
}

internal enum InputKind
{
    Press,
    Move,
    Leave,
    Release,
    Cancel,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    LetGo,
}
