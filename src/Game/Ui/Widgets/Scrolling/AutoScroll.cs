using Tessaro.Engine;

namespace Vantor;

/// <summary>A scroller's way to a target. It starts in the frame after it was asked for, and a newer one replaces it.</summary>
internal sealed record AutoScroll(float Way, AutoScrollParameters Parameters, bool IsSnap, Action? OnComplete)
{
    public SequenceHandle? Routine { get; set; }
}
