/*
 * Sets up the fire's power bar in a single Init: adopts the nested views, fits the layout to the
 * tutorial and to the info button, and fills the bar last.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>How big the fire will be, which decides what it throws back.</summary>
public sealed class DumpsterFirePromptDialogProgressBarSection : GenericDialogSectionBase
{
    private const string Category = Economy.CATEGORY_ASCENSION_POWER;

    [Authored]
    private PowerProgressView powerView = null!;

    [Authored]
    private TzoButton moreInfoButton = null!;

    /// <summary>The height without room for the dialog's upgrade button.</summary>
    [Authored]
    private float firstTimeHeight;

    public void Init(bool forFTUE, bool showInfoButton, VantorCurrency? currency, ScreenServices services)
    {
        this.AdoptNestedViews(_layerableElements, _layerableText);
        if (forFTUE)
            height = firstTimeHeight;
        // Without the info button beside it, the bar gives up its horizontal offset; the other
        // parts of the offset stay.
        if (!showInfoButton)
            powerView.Transform.Offset = powerView.Transform.Offset with { X = 0 };
        moreInfoButton.Object.IsActiveSelf = showInfoButton;
        moreInfoButton.onClick += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
            services.ShowGangPerkInfo(Category, currency, showUpgradeButton: false);
        };
        // If there is no power info, the bar isn't initialized, but the section is still laid out.
        if (services.GetPowerInfo(Category) is { } power)
            powerView.Init(Category, power, services);
    }
}
