using Tessaro.Engine;

namespace Vantor;

/// <summary>A request to scroll to a target. It starts in the next frame, and a newer request replaces it.</summary>
internal sealed record AutoScroll(float Way, AutoScrollParameters Parameters, bool IsSnap, Action? OnComplete)
{
    public SequenceHandle? Routine { get; set; }
}
