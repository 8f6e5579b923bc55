using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks whether the season shall burn, or says that it can't yet.</summary>
public sealed class DumpsterFirePromptDialog : DumpsterFirePromptDialogBase
{
    private const float SPACING = 10;

    /// <summary>In the first run of the seasons up to this one, the dialog has no button that leads to the cards.</summary>
    private const int LastFirstTimeSeason = 1;

    private static readonly LocalizableString Balance = new("SeasonEnd.balance");
    private static readonly LocalizableString Brings = new("SeasonEnd.brings");

    [Authored]
    private TzoButton upgradeButton = null!;

    [Authored]
    private Label upgradeLabel = null!;

    [Authored]
    private TzoButton startButton = null!;

    [Authored]
    private Label startLabel = null!;

    public event Action? onStartFirePress;

    public event Action? onUpgradePower;

    public LayerableComponentSet flavourTextSectionLayerables { get; } = new("Flavour text");

    /// <param name="seasonIndex">How many seasons have been completed.</param>
    public void Init(VantorContent content, int seasonIndex, bool canAscend, ScreenServices services)
    {
        Init(services, SPACING, closeOnUnderlayPress: true);
        var data = services.viewDataManager.Get<DumpsterFirePromptDialogData>();
        var isFirstTime = seasonIndex <= LastFirstTimeSeason && content.contentSavedData.playthroughAmounts[seasonIndex] == 0;
        var isBiggest = services.GetPowerInfo(Economy.CATEGORY_ASCENSION_POWER) is { isMax: true };
        var canGrow = !isFirstTime && !isBiggest;

        AddHeader(seasonIndex, canAscend);
        AddTitle(
            canAscend ? data.localizedTitle : data.localizedUnavailableTitle,
            hasCloseButton: true,
            canAscend ? data.titleColor : data.unavailableTitleColor
        );
        AddSection<DumpsterFirePromptDialogImageSection>(imageSectionLayerables).Init(canAscend);
        AddPower(forFTUE: !canGrow, showInfoButton: true, services.currencyManager.FindCard(data.helmoCardId));
        AddSection<DumpsterFirePromptFlavourTextSection>(flavourTextSectionLayerables)
            .Init(canAscend ? DescribeBalance() : data.localizedUnavailable);
        if (canAscend)
            AddSpacer(startButton.Transform.Size.Y + startButton.Transform.Offset.Y + SPACING);

        (upgradeLabel.Text, startLabel.Text) = (data.localizedUpgradeDumpsterPowerButton, data.localizedStartFireButton);
        upgradeButton.Object.IsActiveSelf = canGrow;
        startButton.Object.IsActiveSelf = canAscend;
        upgradeButton.onClick += HandleUpgradePress;
        startButton.onClick += () => Confirm(onStartFirePress);
        Present();
    }

    /// <summary>What burns, what stays, and what the fire gives.</summary>
    private string DescribeBalance() =>
        services.GetPowerInfo(Economy.CATEGORY_ASCENSION_POWER) is { rewardIdsCurrent: [var eggs, ..] loot }
            ? Balance + Brings.FormatLocalized(services.LeastCards(loot), services.LeastOf(eggs))
            : Balance;

    private void HandleUpgradePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        onUpgradePower?.Invoke();
    }
}

[Authored]
public sealed class DumpsterFirePromptDialogData : ViewDataTemplate, IDialogViewData
{
    public string helmoCardId = "";
    public LocalizableString localizedTitle = null!;
    public LocalizableString localizedUnavailableTitle = null!;
    public LocalizableString localizedStartFireButton = null!;
    public LocalizableString localizedUpgradeDumpsterPowerButton = null!;
    public LocalizableString localizedUnavailable = null!;
    public Colour titleColor = Colour.White;
    public Colour unavailableTitleColor = Colour.White;
}

/// <summary>Head Office: full of books and Helmo, or closed.</summary>
public sealed class DumpsterFirePromptDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private SceneObject availableImage = null!;

    [Authored]
    private SceneObject unavailableImage = null!;

    public void Init(bool canAscend) => (availableImage.IsActiveSelf, unavailableImage.IsActiveSelf) = (canAscend, !canAscend);
}

[Authored]
public sealed class DumpsterFirePromptDialogImageSectionData : ViewDataTemplate;

public sealed class DumpsterFirePromptFlavourTextSection : GenericDialogSectionBase
{
    [Authored]
    private Label flavourText = null!;

    public void Init(string text) => flavourText.Text = text;
}

[Authored]
public sealed class DumpsterFirePromptFlavourTextSectionData : ViewDataTemplate;
