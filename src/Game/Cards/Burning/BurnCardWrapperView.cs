using Tessaro.Engine;

namespace Vantor;

/// <summary>A card with a minus and a plus button, which choose how many of its copies burn.</summary>
public sealed class BurnCardWrapperView : ViewTemplate
{
    /// <summary>
    /// How many characters fit between the two buttons. A longer text leaves out how many copies the player owns.
    /// </summary>
    private const int RoomForCharacters = 8;

    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private TzoButton minusButton = null!;

    [Authored]
    private TzoButton plusButton = null!;

    [Authored]
    private Sprite amountBG = null!;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Label longPressAmountLabel = null!;

    [Authored]
    private SceneObject darkenArea = null!;

    [Authored, Layer]
    private int choiceLayer;

    private ScreenServices services = null!;
    private BurnCardWrapperViewData viewData = null!;
    private bool isButtonOnHold;
    private float timeOnHold;
    private double growingStep;

    public event Action<string, double>? onAmountChanged;

    public VantorCurrency card { get; private set; } = null!;

    public double amountSelected { get; private set; }

    private double Owned => Math.Max(0, card.Get());

    public void Init(VantorCurrency card, BurnCardWrapperViewData viewData, ScreenServices services)
    {
        (this.card, this.viewData, this.services) = (card, viewData, services);
        var tile = lifetime.AddCard(services, card.upgradeableId, cardContainer);
        tile.InitAsCardReward(card, services, includeUpgradeProgress: false);
        tile.PutOnCardLayers(services.layerManager);
        lifetime.Layer(services.layerManager, this, choiceLayer, choiceLayer);
        Connect(plusButton, Select);
        Connect(minusButton, Deselect);
        Refresh();
    }

    /// <summary>One press of the plus button.</summary>
    public void Select()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.FORSALE_ADD);
        Choose(Math.Min(amountSelected + NextStep(), Owned));
    }

    public void ResetCount()
    {
        amountSelected = 0;
        Refresh();
    }

    /// <summary>Call this when the player's copies have changed: some of the chosen ones may be gone.</summary>
    public void Refresh()
    {
        amountSelected = Math.Min(amountSelected, Owned);
        darkenArea.IsActiveSelf = amountSelected <= 0;
        minusButton.SetEnabled(amountSelected > 0);
        amountBG.Colour = amountSelected > 0 ? viewData.someSelectedCardsAmountBGColor : viewData.noSelectedCardsAmountBGColor;
        longPressAmountLabel.Text = $"{amountSelected}/{Owned}";
        amountLabel.Text =
            longPressAmountLabel.Text.Length <= RoomForCharacters ? longPressAmountLabel.Text : $"{amountSelected}";
    }

    private void Connect(TzoButton button, Action step)
    {
        button.onClick += step;
        button.onLongPressTic += step;
        button.onBeingHeld += HandleBeingHeld;
    }

    private void Deselect()
    {
        if (amountSelected <= 0)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.FORSALE_SUBRACT);
        Choose(amountSelected - NextStep());
    }

    private void Choose(double amount)
    {
        amountSelected = Math.Max(0, amount);
        Refresh();
        onAmountChanged?.Invoke(card.upgradeableId, amountSelected);
    }

    private void HandleBeingHeld(bool isHeld)
    {
        longPressAmountLabel.Object.IsActiveSelf = isButtonOnHold = isHeld;
        timeOnHold += Clock.Delta;
    }

    private double NextStep()
    {
        if (!isButtonOnHold)
        {
            (timeOnHold, growingStep) = (0, viewData.sellCardIncrement);
            return 1;
        }

        if (timeOnHold >= viewData.sellCardIncrementTime)
            growingStep *= viewData.sellCardIncrementFactor;
        return Math.Truncate(growingStep);
    }
}

[Authored]
public sealed class BurnCardWrapperViewData : ViewDataTemplate
{
    public Colour noSelectedCardsAmountBGColor;
    public Colour someSelectedCardsAmountBGColor;

    /// <summary>
    /// How many copies each tick of a held button adds. After the given time, this number grows by the factor with each tick.
    /// </summary>
    public int sellCardIncrement = 1;
    public float sellCardIncrementFactor = 1.25f;
    public float sellCardIncrementTime = 0.2f;
}
