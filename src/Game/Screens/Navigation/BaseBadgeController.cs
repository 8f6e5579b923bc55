/*
 * Does the counting and labelling that badges share. Init has the subclass count in UpdateCount,
 * and setting the count calls its OnCountChanged, where it can show or hide the badge; then
 * UpdateText writes the number. A subclass calls FindCards before it counts, and sets initialized
 * so that later enabling counts again.
 */
using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A mark on a button that tells how many things wait behind it.</summary>
public abstract class BaseBadgeController : LivingComponent
{
    private const int LargestShownCount = 99;

    [Authored]
    private VantorCurrencyType[] currencyType = [];

    [Authored]
    private SceneObject badgeView = null!;

    [Authored]
    private bool badgeIsNumerical;

    [Authored]
    private SceneObject? nonNumericalSpriteContainer;

    [Authored]
    private Label? numericalLabel;

    private VantorCurrencyData[] cards = [];
    /// <summary>
    /// Null until FindCards. OwnedCards doesn't reach it before then, because cards is still empty.
    /// </summary>
    private VantorCurrencyManager? currencyManager;

    public bool showBadge
    {
        get => badgeView.IsActiveSelf;
        protected set => badgeView.IsActiveSelf = value;
    }

    /// <summary>-1 until the first count.</summary>
    public int count
    {
        get;
        protected set
        {
            field = value;
            // Runs even if the number is the same, so whatever else the subclass checks there is
            // checked at each count.
            OnCountChanged();
        }
    } = -1;

    protected bool initialized { get; set; }

    /// <summary>The cards of this badge's kinds that the player has.</summary>
    protected IEnumerable<VantorCurrency> OwnedCards =>
        cards
            .Where(card => card.isActive)
            .Select(card => currencyManager!.GetVantorCurrency(card.id))
            .Where(card => card is { isUnlocked: true, isOwned: true });

    /// <summary>Counts and shows the result.</summary>
    public virtual void Init()
    {
        UpdateCount();
        UpdateText();
    }

    public virtual void UpdateText()
    {
        // 99 is shown as it is, 100 as "99+". The initial -1 leaves the label alone.
        if (badgeIsNumerical && count >= 0 && numericalLabel is { } label)
            label.Text = count > LargestShownCount ? "99+" : count.ToString(CultureInfo.InvariantCulture);
    }

    public abstract void UpdateCount();

    protected abstract void OnCountChanged();

    protected void FindCards(IDataManager dataManager, VantorCurrencyManager currencies)
    {
        currencyManager = currencies;
        cards = [.. dataManager.GetData<VantorCurrencyData>(card => currencyType.Contains(card.currencyType))];
    }

    /// <summary>
    /// Goes by the card's kind only, so it is true even for a card that the player doesn't own yet.
    /// </summary>
    protected bool IsCounted(string currencyId) => Array.Exists(cards, card => card.id == currencyId);

    protected override void OnCreated()
    {
        nonNumericalSpriteContainer?.IsActiveSelf = !badgeIsNumerical;
        numericalLabel?.Object.IsActiveSelf = badgeIsNumerical;
    }

    protected override void OnEnabled()
    {
        // The first enabling may come before the subclass has found its cards. Later ones refresh
        // a count that may be out of date.
        if (initialized)
            Init();
    }
}
