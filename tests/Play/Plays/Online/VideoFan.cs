/*
 * Plays the part of a player who watches commercials, driven by one call of Watch for each second
 * of play. The game reports through the overridden methods when the multiplier is set up and when
 * a welcome is shown or dropped; Watch then decides by chance what to do about it. Gifts and
 * bonuses go through the game's action queue. Game must be set before the multiplier is set up,
 * and that must happen before the first Watch.
 */
namespace Vantor.Play;

/// <summary>
/// Watches videos in a game without screens: commercials that raise the income, those that pay a gift, and those that add to the
/// earnings of a time away.
/// </summary>
internal sealed class VideoFan(Random random) : NoScreens
{
    /// <summary>
    /// These are averages, not fixed spans: a chance of 1 in 400 at each call while another
    /// commercial is allowed.
    /// </summary>
    private const int SecondsBetweenCommercials = 400;
    private const int SecondsUntilGift = 20;
    private const int SecondsUntilWelcomeCloses = 4;

    private VideoAdMultiplier? multiplier;
    private Welcome? welcome;
    /// <summary>
    /// The counts run on through restarts, as RoughGame hands the same fan to each new game.
    /// </summary>
    private int commercials;
    private int gifts;
    private int bonuses;

    /// <summary>Set as soon as the game has started.</summary>
    public Loader Game { get; set; } = null!;

    public string Summary => $"{commercials} commercials, {gifts} gifts, {bonuses} bonuses";

    /// <summary>The welcome covers the game, so the player can't do anything else.</summary>
    public bool IsAtWelcome => welcome is { WaitsForTurn: false };

    private GameServices Services => Game.Services;

    public override void SetupVideoAdMultiplier(VantorContent content)
    {
        var data = Services.dataManager.GetData<VideoAdMultiplierData>(content.vantorContentData.videoAdMultiplierId);
        multiplier = new(new(Services.timerService, Services.actionManager, Services.economy, data, content));
    }

    /// <summary>
    /// If a welcome is still open, its schemes are kept and the new ones added: two and three make
    /// five. The newer onClosed takes the place of the older, and whether the welcome waits is
    /// drawn afresh.
    /// </summary>
    public override void ShowWelcomeBack(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> schemes,
        Action onClosed
    ) => welcome = new([.. welcome?.Schemes ?? [], .. schemes], onClosed, WaitsForTurn: random.Next(2) == 0);

    /// <summary>
    /// Dropped without calling onClosed, since the game that it belongs to is being cleared away.
    /// </summary>
    public override void Cleanup() => welcome = null;

    /// <summary>To be called every second.</summary>
    public void Watch()
    {
        if (multiplier!.canWatchMore && random.Next(SecondsBetweenCommercials) == 0)
        {
            multiplier.AddTime(AdMultiplierAwardReason.AdViewed);
            commercials++;
        }

        if (IsGiftDue() && random.Next(SecondsUntilGift) == 0)
            TakeGift();
        if (welcome is not null && random.Next(SecondsUntilWelcomeCloses) == 0)
            CloseWelcome(takesBonus: random.Next(2) == 0);
    }

    /// <summary>
    /// Both sides of the comparison are in milliseconds; the feature must be open as well.
    /// </summary>
    private bool IsGiftDue() =>
        Services.timerService.GetUnixTimeStampInMilliseconds() >= Game.Logic.content!.vantorContentSavedData.nextCurrencyAdTime
        && FeatureGates.IsOpen(Services.userData, Services.dataManager, FeatureName.VideoAdForCurrency);

    private void TakeGift()
    {
        var content = Game.Logic.content!;
        Services.actionManager.QueueAction(
            new VantorCollectCurrencyFromVideoAdAction(
                content,
                Services.dataManager.GetData<VideoAdForCurrencyData>(content.vantorContentData.videoAdForCurrencyId),
                AdMultiplierAwardReason.AdViewed,
                Services.rewardManager,
                Services.currencyManager,
                Services.timerService,
                onPaying: null
            )
        );
        // Counted when it is queued, not when the server confirms it.
        gifts++;
    }

    private void CloseWelcome(bool takesBonus)
    {
        var (schemes, onClosed, _) = welcome!;
        // Cleared before onClosed runs, so that a welcome shown from there isn't wiped out or
        // joined with the old schemes.
        welcome = null;
        if (takesBonus)
            foreach (var scheme in schemes.Where(IsOfThisSeason))
                TakeBonus(scheme);
        onClosed();
    }

    /// <summary>
    /// While a welcome waits, the player goes on and may ascend, so its schemes can belong to a
    /// season that is over. Those, and entries without a business, get no bonus.
    /// </summary>
    private bool IsOfThisSeason(OfflineAdInformation scheme) =>
        scheme.business is { } business && Game.Episode!.businesses.Contains(business);

    private void TakeBonus(OfflineAdInformation scheme)
    {
        var count = scheme.CountBonus(
            WelcomeBackPresentation.DEFAULT_OFFLINE_AD_MULTIPLIER,
            WelcomeBackPresentation.DEFAULT_MAX_IDLE_TIME,
            Services.economy
        );
        // With nothing to collect, no action is queued and no bonus counted.
        if (count == 0)
            return;

        // The bonus is an ordinary collection from the scheme, made count times over and without
        // the time check.
        Services.actionManager.QueueAction(
            new VantorCollectFromBusinessAction(
                scheme.business!,
                count,
                Services.currencyManager,
                Services.economy,
                Services.timerService,
                skipTimeCheck: true
            )
        );
        bonuses++;
    }

    /// <param name="WaitsForTurn">The player goes on playing until it comes.</param>
    private sealed record Welcome(List<OfflineAdInformation> Schemes, Action OnClosed, bool WaitsForTurn);
}
