using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>How many of the season's schemes are on autopilot, and what those earn together.</summary>
public sealed class SchemeStatsView : HideableView
{
    private const float IconOffset = -32;

    [Authored]
    private Label titleText = null!;

    [Authored]
    private Label totalText = null!;

    [Authored]
    private Label perSecondText = null!;

    [Authored]
    private Label schemesAutomatedText = null!;

    [Authored]
    private Label cashPayoutPerSecondText = null!;

    [Authored]
    private Label numSchemesAutomatedText = null!;

    [Authored]
    private SceneObject valueContainer = null!;

    /// <summary>Shown instead of the value while no scheme is on autopilot.</summary>
    [Authored("nothingContainer")]
    private SceneObject naContainer = null!;

    [Authored]
    private Transform cashPerSecondIcon = null!;

    private IContent content = null!;

    public void Init(SchemeStatsViewData viewData, IContent content)
    {
        this.content = content;
        titleText.Text =
            content.contentData.playthroughDatas.Length < 2 ? viewData.localizedEventTitleName : viewData.localizedTitleName;
        totalText.Text = viewData.localizedTotalLabel;
        perSecondText.Text = viewData.localizedPerSecondLabel;
        schemesAutomatedText.Text = viewData.localizedSchemesAutomatedLabel;
        LoadStats();
    }

    public void LoadStats()
    {
        if (content.currentSeason?.businesses is not { } schemes)
            return;

        var automated = schemes.Count(scheme => scheme.businessSavedData.isAutomated);
        (valueContainer.IsActiveSelf, naContainer.IsActiveSelf) = (automated > 0, automated == 0);
        cashPayoutPerSecondText.Text = NumberFormatter.FormatDouble(AutomatedIncome.PerSecond(schemes));
        numSchemesAutomatedText.Text = $"{automated}/{schemes.Length}";
        cashPerSecondIcon.PlaceBeside(cashPayoutPerSecondText, IconOffset);
    }
}

[Authored]
public sealed class SchemeStatsViewData : ViewDataTemplate
{
    [Authored("titleLocId")]
    public LocalizableString localizedTitleName { get; private set; } = null!;

    [Authored("eventTitleLocId")]
    public LocalizableString localizedEventTitleName { get; private set; } = null!;

    [Authored("totalLabelLocId")]
    public LocalizableString localizedTotalLabel { get; private set; } = null!;

    [Authored("perSecondLabelLocId")]
    public LocalizableString localizedPerSecondLabel { get; private set; } = null!;

    [Authored("schemesAutomatedLabelLocId")]
    public LocalizableString localizedSchemesAutomatedLabel { get; private set; } = null!;
}
