using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Where the crystal power stands, and what it adds to each burnt card.</summary>
public sealed class BurnCardsInfoDialog : BurnDialog
{
    private static readonly LocalizableString LevelLabel = new("Burn.level");

    [Authored]
    private PowerProgressView progress = null!;

    [Authored]
    private CrystalPowerInfoPanel crystalPowerInfoPanel = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private TzoButton upgradeButton = null!;

    [Authored]
    private float buttonRoom;

    /// <summary>The player wants to see this card, which raises the power.</summary>
    public event Action<string>? onUpgradePressed;

    public void Init(bool showUpgradeButton, ScreenServices services)
    {
        InitDialog(services);
        var power = CrystalValue.GetPowerInfo(services.screenController.content, services.economy);
        progress.Init(VantorEconomy.CATEGORY_CRYSTAL_POWER, power with { currentLevelPowerBase = 0 }, services);
        levelLabel.Text = $"{(string)LevelLabel} {power.level}";
        crystalPowerInfoPanel.SetBonusesAmount(power.level, services);
        closeButton.onClick += HandleClosePress;
        if (showUpgradeButton && FindPowerCard() is { } card)
        {
            upgradeButton.onClick += () => LeaveFor(card);
            return;
        }

        upgradeButton.Object.IsActiveSelf = false;
        Transform.Size = Transform.Size with { Y = Transform.Size.Y - buttonRoom };
    }

    /// <summary>Prefers a card that the player has. An event has cards of its own.</summary>
    private VantorCurrency? FindPowerCard() =>
        services
            .currencyManager.GetAllVantorCurrencies()
            .Where(card => card.GetModifiersAffectingTheseCategories([VantorEconomy.CATEGORY_CRYSTAL_POWER]).Count > 0)
            .Where(card => card.cardData.isActive)
            .MaxBy(card => card.isUnlocked);

    private void LeaveFor(VantorCurrency card)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        Close();
        onUpgradePressed?.Invoke(card.upgradeableId);
    }
}

[Authored]
public sealed class BurnCardsInfoDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>The crystal bonus of each rarity.</summary>
public sealed class CrystalPowerInfoPanel : Component
{
    [Authored]
    private CrystalRarityBonusContainer[] bonusContainers = [];

    public void SetBonusesAmount(int crystalPowerLevel, ScreenServices services)
    {
        foreach (var container in bonusContainers)
        {
            container.ShowRarity(services.viewDataManager.OfRarity(container.rarityId));
            container.SetAmount(CrystalValue.GetBonus(services.economy, container.rarityId, crystalPowerLevel));
        }
    }
}

public sealed class CrystalRarityBonusContainer : Component
{
    [Authored]
    private Sprite card = null!;

    [Authored]
    private Label rarityLabel = null!;

    [Authored]
    private Label bonusAmountLabel = null!;

    [Authored]
    public string rarityId { get; private set; } = null!;

    public void ShowRarity(RarityViewData rarity)
    {
        card.Picture = rarity.miniCardPanelBGSprite;
        (rarityLabel.Text, rarityLabel.Colour) = (rarity.rarityNameLocId, rarity.rarityTextUIColor);
    }

    public void SetAmount(double amount) => bonusAmountLabel.ShowCrystals(amount);
}
