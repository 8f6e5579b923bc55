namespace Tessaro.Engine;

/// <summary>Work that goes on beside the frames, such as a transfer. A sequence that yields it waits for its end.</summary>
public interface IPending
{
    bool IsDone { get; }
}
