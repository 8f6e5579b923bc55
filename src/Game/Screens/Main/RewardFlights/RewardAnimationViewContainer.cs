using Tessaro.Engine;

namespace Vantor;

/// <summary>The parent of all flying rewards. It lies above everything but dialogs.</summary>
public sealed class RewardAnimationViewContainer : ViewTemplate
{
    [Authored("rewardFloaterLayer"), Layer]
    public int RewardFloaterLayer { get; private set; }
}
