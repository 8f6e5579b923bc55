using Tessaro.Engine;

namespace Vantor;

/// <summary>Where a prop won in an event stands, and on which layer.</summary>
[Authored]
public sealed class RewardSlotLayer
{
    [Authored]
    public Transform rewardSlot { get; private set; } = null!;

    [Authored, Layer]
    public int sortingLayer { get; private set; }
}
