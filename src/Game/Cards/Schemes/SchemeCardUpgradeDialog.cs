using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows what the next level of a scheme card brings, before the player pays for it.</summary>
public sealed class SchemeCardUpgradeDialog : GenericDialog
{
    private const float PADDING = 12;

    public event Action? onUpgradePress;

    public void Init(VantorCurrency card, string currentMultiplier, string newMultiplier, ScreenServices services)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: true);
        var data = services.viewDataManager.Get<SchemeCardUpgradeDialogData>();
        AddTitle(data.titleLabelLocId, hasCloseButton: true, data.titleColor);
        AddSpacer(PADDING);
        AddSection<SchemeCardUpgradeSection>().Init(card, services);
        AddSpacer(PADDING);
        AddSection<SchemeCardUpgradeMultiplierSection>().Init(currentMultiplier, newMultiplier);
        AddSpacer(PADDING);
        var button = AddSection<SchemeCardUpgradeButtonSection>();
        button.Init(card, services);
        button.onPress += HandleUpgradePress;
        FinalizeSections();
    }

    public void HandleUpgradePress() => onUpgradePress?.Invoke();
}

[Authored]
public sealed class SchemeCardUpgradeDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLabelLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; }
}

/// <summary>The card, with its level now and after the upgrade.</summary>
public sealed class SchemeCardUpgradeSection : GenericDialogSectionBase
{
    [Authored]
    private MiniCardView cardView = null!;

    [Authored]
    private ValueStep levels = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        var data = services.viewDataManager.Get<SchemeCardUpgradeSectionData>();
        cardView.Init(card, services);
        levels.Show(data.FormatCurrencyLevel(card.shownLevel), data.FormatCurrencyLevel(card.shownLevel + 1));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _layerableElements.Add(cardView.layerableElements);
    }
}

[Authored]
public sealed class SchemeCardUpgradeSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString currencyLevelLocId = null!;

    public string FormatCurrencyLevel(int level) => currencyLevelLocId.FormatLocalized(level);
}

public sealed class SchemeCardUpgradeMultiplierSection : GenericDialogSectionBase
{
    [Authored]
    private ValueStep multipliers = null!;

    public void Init(string oldMultiplier, string newMultiplier) => multipliers.Show(oldMultiplier, newMultiplier);
}

[Authored]
public sealed class SchemeCardUpgradeMultiplierSectionData : ViewDataTemplate;

public sealed class SchemeCardUpgradeButtonSection : GenericDialogButtonBase
{
    [Authored]
    private UpgradePriceButton price = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        price.Show(card, services);
        price.button.onClick += HandlePress;
    }
}

[Authored]
public sealed class SchemeCardUpgradeButtonSectionData : ViewDataTemplate;
