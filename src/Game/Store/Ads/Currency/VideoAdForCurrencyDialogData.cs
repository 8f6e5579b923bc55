/*
 * Holds the authored texts and the title colour that VideoAdForCurrencyDialog fetches from the
 * view data manager. The private fields carry the authored references, and the properties below
 * hand them out, mostly converted to plain strings.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The texts of the offer and of its claim. The titles take the currency's name.</summary>
[Authored]
public sealed class VideoAdForCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString greenButtonWatchTextLocId = null!;

    [Authored]
    private LocalizableString greenButtonClaimTextLocId = null!;

    [Authored]
    private LocalizableString trashVideoTextLocId = null!;

    [Authored]
    private LocalizableString getCurrencyTextLocId = null!;

    [Authored]
    private LocalizableString claimedCurrencyTextLocId = null!;

    [Authored]
    private LocalizableString getCurrencyTitleTextLocId = null!;

    [Authored]
    private LocalizableString claimedCurrencyTitleTextLocId = null!;

    [Authored]
    public Colour titleTextColor { get; private set; } = Colour.Parse("#43F486");

    /// <summary>
    /// Stays a LocalizableString, unlike the plain texts, because the dialog still has to put the
    /// currency's name in with FormatLocalized.
    /// </summary>
    public LocalizableString localizedClaimedCurrencyTitleText => claimedCurrencyTitleTextLocId;

    /// <summary>
    /// The offer's title despite its name: the dialog picks it when isRewardDialog is false.
    /// </summary>
    public LocalizableString localizedEarnedTitleText => getCurrencyTitleTextLocId;

    public string localizedClaimedCurrencyText => claimedCurrencyTextLocId;

    public string localizedGetCurrencyText => getCurrencyTextLocId;

    public string localizedTrashVideoText => trashVideoTextLocId;

    public string localizedGreenButtonClaimText => greenButtonClaimTextLocId;

    public string localizedGreenButtonWatchText => greenButtonWatchTextLocId;
}
