namespace Tessaro.Engine;

internal enum InputKind
{
    Press,
    Move,
    Release,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
}
