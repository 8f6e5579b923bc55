using Tessaro.Engine;

namespace Vantor;

/// <summary>Where rewards fly: above everything but dialogs.</summary>
public sealed class RewardAnimationViewContainer : ViewTemplate
{
    [Authored("rewardFloaterLayer"), Layer]
    public int RewardFloaterLayer { get; private set; }
}
