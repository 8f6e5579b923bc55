using Tessaro.Engine;

namespace Vantor;

/// <summary>How a part of the screen shows that the player can't use it yet.</summary>
public enum CorralType
{
    Darkens = 0,
    Hides = 1,
}

/// <summary>
/// Darkens, hides or disables the parts of the screen that the season hasn't revealed yet. In a season without conditions,
/// and between seasons, it does nothing.
/// </summary>
public sealed class CorralManager
{
    public const string ID_NAVBAR = "NAVBAR";
    public const string ID_NAVBAR_PREFIX = "NAVBAR_";
    public const string ID_NAVBAR_MAX = "NAVBAR_Max";
    public const string ID_NAVBAR_SCHEME = "NAVBAR_Scheme";
    public const string ID_NAVBAR_CARDSGANG = "NAVBAR_GangCards";
    public const string ID_NAVBAR_CARDSSCHEME = "NAVBAR_SchemeCards";
    public const string ID_NAVBAR_CARDSSUPPORT = "NAVBAR_SupportCards";
    public const string ID_NAVBAR_STORE = "NAVBAR_Store";
    public const string ID_CURRENCYBAR = "CURRENCYBAR";
    public const string ID_CURRENCYBAR_ADS = "CURRENCYBARADS";
    public const string ID_CURRENCYBAR_CASH = "CURRENCYBARCASH";
    public const string ID_CURRENCYBAR_CASH_BUTTON = "CURRENCYBARCASHBUTTON";
    public const string ID_CURRENCYBAR_BEER = "CURRENCYBARBEER";
    public const string ID_CURRENCYBAR_BEER_BUTTON = "CURRENCYBARBEERBUTTON";
    public const string ID_CURRENCYBAR_EGGS = "CURRENCYBAREGGS";
    public const string ID_CURRENCYBAR_EGGS_BUTTON = "CURRENCYBAREGGSBUTTON";
    public const string ID_CURRENCYBAR_SETTINGS = "CURRENCYBARSETTINGS";
    public const string ID_CURRENCYBAR_CRYSTALS = "CURRENCYBARCRYSTALS";
    public const string ID_GOALBAR = "GOALBAR";
    public const string ID_GOALMASK_PREFIX = "MASKGOAL_";
    public const string ID_STORE_CATEGORY_PREFIX = "StoreCategory";

    /// <summary>The shade that lies on the wall while a condition is active.</summary>
    public static readonly Colour CORRALLED_BG_COLOR = new(0, 0, 0, 172 / 255f);

    private readonly Dictionary<string, ICorrallable> corrallables = [];
    private Lifetime? season;
    private CorralConditionSetData conditionSet = null!;
    private Episode episode = null!;
    private Camera mainCamera = null!;
    private Colour initialBGColor;
    private bool isHidden;

    private bool isInitialized => season is not null;

    public void Init(
        Episode episode,
        Camera mainCamera,
        IUserData userData,
        IDataManager dataManager,
        ICurrencyManager currencyManager
    )
    {
        Cleanup();
        var setId = episode.episodeData.corralConditionSetId;
        if (string.IsNullOrEmpty(setId) || !dataManager.HasData<CorralConditionSetData>(setId))
            return;

        (this.episode, this.mainCamera, initialBGColor) = (episode, mainCamera, mainCamera.Background);
        conditionSet = dataManager.GetData<CorralConditionSetData>(setId);
        conditionSet.Init(userData, dataManager, currencyManager);
        season = new Lifetime();
        var minimums = conditionSet.conditions.SelectMany(condition => condition.minCurrencyAmounts);
        foreach (var currency in minimums.Select(minimum => currencyManager.GetCurrency(minimum.currencyId)).Distinct())
            season.Follow(currency, nameof(currency.onCurrencyChanged), Update);
    }

    public void Cleanup()
    {
        if (season is null)
            return;

        DeactivateAll();
        corrallables.Clear();
        season.End();
        (season, conditionSet, episode) = (null, null!, null!);
    }

    /// <exception cref="InvalidOperationException">An element with this id is registered already.</exception>
    public void Register(ICorrallable element)
    {
        if (isInitialized && !corrallables.TryAdd(element.corralId, element))
            throw new InvalidOperationException(
                $"{GetType()} tried to Register() an ICorrallable that is already being managed: {element.corralId}"
            );
    }

    /// <exception cref="InvalidOperationException">No element with this id is registered.</exception>
    public void Unregister(ICorrallable element)
    {
        if (isInitialized && !corrallables.Remove(element.corralId))
            throw new InvalidOperationException(
                $"{GetType()} tried to Unregister() an ICorrallable that is not being managed: {element.corralId}"
            );
    }

    public bool IsManaging(ICorrallable element) => corrallables.ContainsKey(element.corralId);

    /// <returns>After how many more goals the element opens. Null if not in this season.</returns>
    public int? CountGoalsUntilRevealed(ICorrallable element) =>
        isInitialized ? conditionSet.CountGoalsUntilRevealed(element.corralId, episode) : null;

    /// <summary>A story scene has a shade of its own, so nothing is darkened while it plays.</summary>
    public void Hide() => SetHidden(true);

    public void Show() => SetHidden(false);

    /// <summary>Checks the player's progress again.</summary>
    public void Update()
    {
        if (!isInitialized)
            return;

        if (conditionSet.LastConditionMetOrDefault(episode) is not { } condition)
        {
            DeactivateAll();
            return;
        }

        mainCamera.Background = Colour.Lerp(initialBGColor, CORRALLED_BG_COLOR.WithAlpha(1), CORRALLED_BG_COLOR.A);
        foreach (var (id, element) in corrallables)
            Toggle(element, CanBeCorralled(element) && !condition.IsRevealed(id));
    }

    private static void Toggle(ICorrallable element, bool isCorralled)
    {
        if (element.isCorralled != isCorralled)
            element.ToggleCorral(isCorralled);
    }

    private bool CanBeCorralled(ICorrallable element) =>
        element.corralType switch
        {
            CorralType.Darkens => !isHidden,
            CorralType.Hides => true,
            var unknown => throw new NotImplementedException($"{GetType()} does not know how to handle CorralType: {unknown}"),
        };

    /// <summary>Also between seasons, since a scene may end after the season in which it began.</summary>
    private void SetHidden(bool hidden)
    {
        if (isHidden == hidden)
            return;

        isHidden = hidden;
        Update();
    }

    private void DeactivateAll()
    {
        mainCamera.Background = initialBGColor;
        foreach (var element in corrallables.Values)
            Toggle(element, isCorralled: false);
    }
}

/// <summary>A part of the screen that the season reveals step by step.</summary>
public interface ICorrallable
{
    string corralId { get; }

    CorralType corralType { get; }

    bool isCorralled { get; }

    void ToggleCorral(bool activateCorral);
}

public static class LifetimeCorral
{
    /// <summary>Lets the corral hide and reveal the element until the lifetime or the season ends. Then it is released.</summary>
    public static void Corral(this Lifetime lifetime, CorralManager corralManager, ICorrallable element)
    {
        corralManager.Register(element);
        lifetime.OnEnd(() =>
        {
            if (!corralManager.IsManaging(element))
                return;

            corralManager.Unregister(element);
            if (element.isCorralled)
                element.ToggleCorral(false);
        });
    }
}

/// <summary>A piece of the screen that is hidden until the season reveals it.</summary>
public class CorrallableElement : LivingComponent, ICorrallable
{
    private string id = "";

    public virtual string corralId => id;

    public virtual CorralType corralType => CorralType.Hides;

    public virtual bool isCorralled => !Object.IsActiveSelf;

    public virtual void Init(string corralId) => id = corralId;

    public virtual void ToggleCorral(bool activateCorral) => Object.IsActiveSelf = !activateCorral;
}
