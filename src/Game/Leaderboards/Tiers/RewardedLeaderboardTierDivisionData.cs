using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardTierDivisionData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString sameTier = null!;
    public LocalizableString startingTier = null!;
    public LocalizableString newDivision = null!;
    public LocalizableString newTier = null!;
    public LocalizableString tierDrop = null!;
    public LocalizableString keepPlayingToClimb = null!;

    /// <summary>{0} is the tier's name.</summary>
    public LocalizableString keepPlayingToCompete = null!;
    public LocalizableString continueText = null!;
    public Picture tierJumpUpArrow = null!;
    public Picture tierFallDownArrow = null!;
}
