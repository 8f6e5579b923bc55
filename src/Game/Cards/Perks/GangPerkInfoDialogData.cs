/*
 * Holds the texts and the per-power looks that GangPerkInfoDialog reads, with separate
 * explanations for events and for support cards.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class GangPerkInfoDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private PowerLook[] powers = [];

    [Authored]
    public LocalizableString upgradeExplanationLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationEventLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationEventSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString topLevelLocId { get; private set; } = null!;

    /// <summary>
    /// Compares categories exactly and returns the first match. It throws instead of returning
    /// null, so each category the dialog is opened for needs an entry in powers.
    /// </summary>
    public PowerLook GetLook(string category) =>
        Array.Find(powers, power => power.category == category)
        ?? throw new NotImplementedException($"{nameof(GangPerkInfoDialog)} could not handle modifierCategoryId: {category}");
}
