namespace Vantor;

/// <summary>Shows what the next level of a scheme card brings, before the player pays for it.</summary>
public sealed class SchemeCardUpgradeDialog : GenericDialog
{
    private const float PADDING = 50;

    public event Action? onUpgradePress;

    public void Init(VantorCurrency card, string currentMultiplier, string newMultiplier, ScreenServices services)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<SchemeCardUpgradeDialogData>();
        AddTitle(data.titleLabelLocId, hasCloseButton: true, data.titleColor);
        AddSpacer(PADDING);
        AddSection<SchemeCardUpgradeSection, SchemeCardUpgradeSectionData>().Init(card, services);
        AddSpacer(PADDING);
        AddSection<SchemeCardUpgradeMultiplierSection, SchemeCardUpgradeMultiplierSectionData>()
            .Init(currentMultiplier, newMultiplier);
        AddSpacer(PADDING);
        var button = AddSection<SchemeCardUpgradeButtonSection, SchemeCardUpgradeButtonSectionData>();
        button.Init(card, services);
        button.onPress += HandleUpgradePress;
        FinalizeSections();
    }

    public void HandleUpgradePress() => onUpgradePress?.Invoke();
}
