using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardTierDivisionData : ViewDataTemplate, IDialogViewData
{
    [Authored("sameTier")]
    public LocalizableString SameTier { get; private set; } = null!;

    [Authored("startingTier")]
    public LocalizableString StartingTier { get; private set; } = null!;

    [Authored("newDivision")]
    public LocalizableString NewDivision { get; private set; } = null!;

    [Authored("newTier")]
    public LocalizableString NewTier { get; private set; } = null!;

    [Authored("tierDrop")]
    public LocalizableString TierDrop { get; private set; } = null!;

    [Authored("keepPlayingToClimb")]
    public LocalizableString KeepPlayingToClimb { get; private set; } = null!;

    /// <summary>{0} is the tier's name.</summary>
    [Authored("keepPlayingToCompete")]
    public LocalizableString KeepPlayingToCompete { get; private set; } = null!;

    [Authored("continueText")]
    public LocalizableString ContinueText { get; private set; } = null!;

    [Authored("tierJumpUpArrow")]
    public Picture TierJumpUpArrow { get; private set; } = null!;

    [Authored("tierFallDownArrow")]
    public Picture TierFallDownArrow { get; private set; } = null!;
}
