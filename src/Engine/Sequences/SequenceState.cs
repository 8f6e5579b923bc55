namespace Tessaro.Engine;

internal enum SequenceState
{
    Running,
    Ended,
    Stopped,
}
