using Tessaro.Engine;

namespace Vantor;

/// <summary>Says which parts of the main screen the player may use, and when.</summary>
[Authored]
public sealed class CorralCondition
{
    private const string GoalPrefix = CorralManager.ID_GOALMASK_PREFIX;
    private const string StoreCategoryPrefix = CorralManager.ID_STORE_CATEGORY_PREFIX;

    /// <summary>Counted from 1. 0 means every playthrough.</summary>
    [Authored]
    private int playthrough = 1;

    /// <summary>The range of claimed goals, both ends included. It only applies if both numbers are set.</summary>
    [Authored]
    private int numGoalsCompletedMin = -1;

    [Authored]
    private int numGoalsCompletedMax = -1;

    [Authored("minCurrencyAmount")]
    private List<CorralCurrencyCondition> _minCurrencyAmounts = [];

    /// <summary>Locked: the player lacks the card. Unlocked: they have it, but haven't bought the scheme yet.</summary>
    [Authored]
    private List<string> schemesMustBeLocked = [];

    [Authored]
    private List<string> schemesMustBeUnlocked = [];

    [Authored]
    private List<string> schemesMustBePurchased = [];

    [Authored]
    private bool revealCurrencyBar;

    [Authored]
    private bool revealGoalBar;

    [Authored]
    private bool revealNavBar;

    [Authored]
    private bool revealAllGoals;

    [Authored]
    private bool revealAllSchemes;

    [Authored]
    private List<string> revealedGoalIds = [];

    [Authored]
    private List<string> revealedSchemeIds = [];

    [Authored]
    private List<string> hiddenStoreCategories = [];

    [Authored]
    private bool showVideoAds = true;

    [Authored]
    private bool showCash = true;

    [Authored]
    private bool showCashButton = true;

    [Authored]
    private bool showBeer = true;

    [Authored]
    private bool showBeerButton = true;

    [Authored]
    private bool showEggs = true;

    [Authored]
    private bool showEggsButton = true;

    [Authored]
    private bool showSettings = true;

    [Authored]
    private bool enableMax;

    [Authored]
    private bool enableNavScheme;

    [Authored]
    private bool enableNavCardsGang;

    [Authored]
    private bool enableNavCardsScheme;

    [Authored]
    private bool enableNavCardsSupport;

    [Authored]
    private bool enableNavStore;

    private Func<string, BusinessSavedData>? findScheme;
    private ICurrencyManager? currencyManager;

    public IReadOnlyList<CorralCurrencyCondition> minCurrencyAmounts => _minCurrencyAmounts;

    private ICurrencyManager Currencies => currencyManager ?? throw NotInitialised();

    public void Init(IUserData userData, IDataManager dataManager, ICurrencyManager currencyManager)
    {
        findScheme = id => (BusinessSavedData)userData.GetSavedData<IBusinessData>(id, dataManager);
        this.currencyManager = currencyManager;
    }

    public bool IsConditionMet(Episode episode) => IsConditionMet(episode, episode.seasonSavedData.GetNumberOfCompletedGoals());

    /// <param name="completedGoals">How many goals to assume; all else is as it is now.</param>
    public bool IsConditionMet(Episode episode, int completedGoals) =>
        (playthrough < 1 || episode.currentPlaythrough == playthrough - 1)
        && HasRightNumberOfGoals(completedGoals)
        && _minCurrencyAmounts.TrueForAll(minimum => Currencies.GetCurrencyAmount(minimum.currencyId) >= minimum.amount)
        && schemesMustBeLocked.TrueForAll(id => !HasCard(episode, id))
        && schemesMustBeUnlocked.TrueForAll(id => HasCard(episode, id) && !IsPurchased(id))
        && schemesMustBePurchased.TrueForAll(IsPurchased);

    /// <summary>Whether the player may use the part of the screen with this id.</summary>
    public bool IsRevealed(string corralId) =>
        corralId switch
        {
            CorralManager.ID_CURRENCYBAR => revealCurrencyBar,
            CorralManager.ID_GOALBAR => revealGoalBar,
            CorralManager.ID_NAVBAR => revealNavBar,
            CorralManager.ID_CURRENCYBAR_ADS => showVideoAds,
            CorralManager.ID_CURRENCYBAR_CASH => showCash,
            CorralManager.ID_CURRENCYBAR_CASH_BUTTON => showCashButton,
            CorralManager.ID_CURRENCYBAR_BEER => showBeer,
            CorralManager.ID_CURRENCYBAR_BEER_BUTTON => showBeerButton,
            CorralManager.ID_CURRENCYBAR_EGGS => showEggs,
            CorralManager.ID_CURRENCYBAR_EGGS_BUTTON => showEggsButton,
            CorralManager.ID_CURRENCYBAR_SETTINGS => showSettings,
            CorralManager.ID_CURRENCYBAR_CRYSTALS => false, // no condition is active where they are shown
            CorralManager.ID_NAVBAR_MAX => enableMax,
            CorralManager.ID_NAVBAR_SCHEME => enableNavScheme,
            CorralManager.ID_NAVBAR_CARDSGANG => enableNavCardsGang,
            CorralManager.ID_NAVBAR_CARDSSCHEME => enableNavCardsScheme,
            CorralManager.ID_NAVBAR_CARDSSUPPORT => enableNavCardsSupport,
            CorralManager.ID_NAVBAR_STORE => enableNavStore,
            _ when corralId.StartsWith(GoalPrefix) => revealAllGoals || revealedGoalIds.Contains(corralId[GoalPrefix.Length..]),
            _ when corralId.StartsWith(StoreCategoryPrefix) => !hiddenStoreCategories.Contains(corralId),
            _ => revealAllSchemes || revealedSchemeIds.Contains(corralId),
        };

    private bool HasRightNumberOfGoals(int completed) =>
        numGoalsCompletedMin < 0
        || numGoalsCompletedMax < 0
        || completed >= numGoalsCompletedMin && completed <= numGoalsCompletedMax;

    private static bool HasCard(Episode episode, string schemeId) => ((VantorScheme)episode.GetBusiness(schemeId)).hasSchemeCard;

    private bool IsPurchased(string schemeId) => (findScheme ?? throw NotInitialised())(schemeId).isPurchased;

    private static InvalidOperationException NotInitialised() => new("The corral's condition is asked before its Init");
}

/// <summary>The player must hold at least this much of a currency.</summary>
[Authored]
public sealed class CorralCurrencyCondition
{
    [Authored]
    public string currencyId = "";

    [Authored]
    public double amount;
}
