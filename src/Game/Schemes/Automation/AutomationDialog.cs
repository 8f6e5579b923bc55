using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Sells a scheme's autopilot, once the card that runs it has reached its level.</summary>
public sealed class AutomationDialog : RequiredCardDialog, IFtueHintDisplay
{
    [Authored]
    private Label requirementDescription = null!;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private MiniCardView miniCard = null!;

    /// <summary>The player pays for the autopilot of the scheme with this id. The subscriber automates it.</summary>
    public event Action<string>? onAutomatePress;

    public event Action? onUnlockPress;

    public event Action? onCleanup;

    [Authored]
    public Transform hintPanelParentRect { get; private set; } = null!;

    [Authored]
    public LayerableComponentSet layerableAutomationButton { get; private set; } = new();

    protected override Step NextStep => Requirements.Select(StepFor).FirstOrDefault(step => step is not Step.Pay, Step.Pay);

    protected override bool CanPay => scheme.CanAutomate();

    private UpgradeableCurrencyRequirement[] Requirements => scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements;

    private VantorCurrency PicturedCard =>
        card ?? services.currencyManager.GetVantorCurrency(scheme.GetSchemeUnlockRequirement());

    public void Init(VantorScheme scheme, VantorCurrency? requiredCard, ScreenServices services)
    {
        Init(scheme, requiredCard, scheme.businessBalanceData.automateCurrencyId, scheme.costToAutomate, services);
        var views = services.viewDataManager;
        var schemeViewData = views.OfScheme(scheme.businessData.id);
        requirementDescription.Text = views
            .Get<AutomationDialogData>()
            .GetLocalizedAutomateDescription(schemeViewData.localizedName);
        schemeIcon.Picture = schemeViewData.schemeIconWithBacking;
        miniCard.Init(PicturedCard, services);
        unlockButton.onClick += HandleUnlockPress;
    }

    public override void Cleanup() => onCleanup?.Invoke();

    protected override void ShowRequirements(Step step)
    {
        var level = Requirements is [var first, ..] ? scheme.GetUpgradeableCurrencyRequirementLevelForAutomation(first) : 0;
        ShowRequirements(
            (services.viewDataManager.OfCard(PicturedCard.upgradeableId).localizedName, step is not Step.Unlock),
            (LevelText(level), step is Step.Pay)
        );
        ShowLevel(isCardPictured: true);
    }

    protected override void Pay()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.AUTOMATION_ACTIVATED);
        onAutomatePress?.Invoke(scheme.businessData.id);
    }

    private Step StepFor(UpgradeableCurrencyRequirement requirement)
    {
        var required = services.currencyManager.GetVantorCurrency(requirement.upgradeableCurrencyId);
        return !required.isUnlocked ? Step.Unlock
            : required.currentLevel < scheme.GetUpgradeableCurrencyRequirementLevelForAutomation(requirement) ? Step.Upgrade
            : Step.Pay;
    }

    private void HandleUnlockPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        onUnlockPress?.Invoke();
        Close();
    }
}

[Authored]
public class AutomationDialogData : ViewDataTemplate, IFtueHintDisplayViewData
{
    [Authored]
    private LocalizableString localizedAutomateDescription = null!;

    public string GetLocalizedAutomateDescription(string schemeName) => localizedAutomateDescription.FormatLocalized(schemeName);
}

/// <summary>The autopilot's dialog as the tutorial shows it: with a line of Wendel's above it.</summary>
[Authored]
public sealed class AutomationDialogFtueData : AutomationDialogData
{
    [Authored]
    public FtueHintDialogHeaderData FtueDialogHeaderViewData { get; private set; } = null!;

    [Authored("hintCopyLocId")]
    public LocalizableString localizedHintCopy { get; private set; } = null!;
}
