/*
 * Binds one slot of a season's goals to a tile and keeps the tile's text, bar, check mark and
 * reward picture in step with it. Refresh polls the slot: when another goal object is found there,
 * Show rebinds the tile, and in between only the bar, the ready state and the check mark change. A
 * tap goes to HandleTap, which claims a finished goal or else takes the goal's shortcut. The
 * fields shown and shortcut are set by Show and read by the other methods, so a goal must go
 * through Show before anything else uses it. Leave ends the subscription that the constructor
 * starts.
 */
using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>One goal on a tile that pays when it is tapped.</summary>
internal sealed class PlainGoal
{
    private readonly TzoButton tile;
    private readonly int slot;
    private readonly Episode season;
    private readonly ScreenServices services;
    private readonly Label text;
    private readonly ProgressBar progress;
    private readonly SceneObject check;
    private readonly Sprite reward;
    /// <summary>
    /// The goal the tile is bound to. Refresh compares it by reference, so only a different goal
    /// object rebinds the tile.
    /// </summary>
    private IGoal? shown;
    private GoalShortcut? shortcut;
    /// <summary>
    /// The last value sent to the animator, so that ShowReady sets "Ready" only when it changes.
    /// </summary>
    private bool isReady;

    public PlainGoal(TzoButton tile, int slot, Episode season, ScreenServices services)
    {
        (this.tile, this.slot, this.season, this.services) = (tile, slot, season, services);
        text = Part<Label>("text");
        progress = Part<ProgressBar>("progress");
        check = Part<Sprite>("check").Object;
        reward = Part<Sprite>("reward");
        tile.onClick += HandleTap;
        // Hides the tile directly. Refresh wouldn't do it for an empty slot, because shown is
        // already null and no change would be seen.
        Show(null);
    }

    public bool IsShown => tile.Object.IsActiveSelf;

    /// <summary>From the middle of the bar.</summary>
    public float Place
    {
        set => tile.Transform.Offset = tile.Transform.Offset with { X = value };
    }

    public void Leave() => tile.onClick -= HandleTap;

    public void Refresh()
    {
        // A slot past the end of the array counts as empty, so a season may have fewer goals than
        // there are tiles.
        var goal = slot < season.goals.Length ? season.goals[slot] : null;
        if (goal != shown)
            Show(goal);
        // Past this point shortcut can't be null, since Show made one when it bound this goal.
        if (goal is null || !tile.Object.IsActive)
            return;

        // A claimable goal fills the bar. Otherwise the shortcut's savings come first, and the
        // goal's own progress counts only where Savings is null.
        progress.SetProgress(goal.canClaim ? 1 : (float?)shortcut!.Savings ?? goal.normalizedProgress);
        ShowReady(goal.canClaim || shortcut!.IsReady);
        // The check mark also remembers the last claimable state. When canClaim turns true, the
        // mark is still off, so it is switched on and the sound plays; the next Refresh finds both
        // equal and stops here.
        if (check.IsActiveSelf == goal.canClaim)
            return;

        check.IsActiveSelf = goal.canClaim;
        if (goal.canClaim)
            services.audioController.PlaySFXSound(VantorAudioDataBase.GOAL_ACHIEVED);
    }

    /// <summary>
    /// Inactive parts are searched too. A tile without a part of this type and name makes First
    /// throw, and the constructor with it.
    /// </summary>
    private T Part<T>(string name)
        where T : Component => tile.Object.GetBelow<T>(includeInactive: true).First(part => part.Object.Name == name);

    private void ShowReady(bool isReadyNow)
    {
        if (isReady == isReadyNow)
            return;

        isReady = isReadyNow;
        tile.anim!.SetBool("Ready", isReady);
    }

    private void Show(IGoal? goal)
    {
        shown = goal;
        tile.Object.IsActiveSelf = goal is not null;
        if (goal is null)
            return;

        shortcut = new GoalShortcut(goal.goalData, season, services.currencyManager);
        text.Text = Describe(goal);
        // Where no picture is found, the one already on the tile stays.
        reward.Picture = FindRewardPicture(goal.goalData.rewardId) ?? reward.Picture;
    }

    private void HandleTap()
    {
        // Claiming goes before the shortcut when both are possible.
        if (shown is { canClaim: true } goal)
            Claim(goal);
        else if (shortcut is { IsReady: true })
            shortcut.Take();
    }

    private void Claim(IGoal goal)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.GOAL_COMPLETED);
        // The flights start in the callback, because only there are the rewards known. Invalid
        // ones are left out first.
        season.ClaimGoal(
            goal,
            rewards =>
                services.rewardAnimationManager.AnimateRewardsCollect(
                    [.. rewards.Where(reward => reward.IsValidReward())],
                    tile.Transform,
                    delayBetweenSequences: true
                ),
            isGachaBeingClaimed: false
        );
    }

    private static string Describe(IGoal goal)
    {
        // Climbs to the class directly below GoalData, so that its subclasses share one text. If
        // BuySpecificBusinessGoalData is that class, the key is
        // "Goal.BuySpecificBusinessGoal.description". The data must be of a subclass of GoalData,
        // or the climb runs out of base types.
        var kind = goal.goalData.GetType();
        while (kind.BaseType != typeof(GoalData))
            kind = kind.BaseType!;
        string form = new LocalizableString($"Goal.{kind.Name[..^"Data".Length]}.description");
        var amount = NumberFormatter.FormatDouble(goal.targetProgression);
        // The order of the values must match the placeholders of each text: {0} is the amount in
        // most cases, but the number of businesses in the last named one. Surplus values are
        // ignored, while a placeholder without a value makes string.Format throw.
        return goal.goalData switch
        {
            BuySpecificBusinessGoalData scheme => Fill(form, NameOf(scheme.businessId)),
            AutomateSpecificBusinessGoalData scheme => Fill(form, NameOf(scheme.businessId)),
            GetCustomersForSpecificBusinessGoalData scheme => Fill(form, amount, NameOf(scheme.businessId)),
            CollectFromSpecificBusinessGoalData scheme => Fill(form, amount, NameOf(scheme.businessId)),
            CollectCurrencyGoalData currency => Fill(form, amount, NameOf(currency.currencyId)),
            SpendCurrencyGoalData currency => Fill(form, amount, NameOf(currency.currencyId)),
            GetCustomersForBusinessesGoalData schemes => Fill(form, schemes.businessAmount, amount),
            _ => Fill(form, amount, NameOf("Currency3")),
        };
    }

    private static string Fill(string form, params object[] values) => string.Format(CultureInfo.InvariantCulture, form, values);

    private static string NameOf(string id) => new LocalizableString($"{id}.name");

    /// <summary>
    /// A bundle is shown by its first reward, whose id is looked up as a currency's. An empty
    /// bundle matches no pattern above the last and gets the crate.
    /// </summary>
    private Picture? FindRewardPicture(string rewardId) =>
        services.dataManager.GetData<IRewardData>(rewardId) switch
        {
            BundleRewardData { rewards: [var first, ..] } => FindPicture(first.rewardId),
            CurrencyRewardData currency => FindPicture(currency.currencyId),
            _ => Stage.Current.Get<AssetLibrary>().Find<Picture>("crate-goal-closed"),
        };

    private Picture? FindPicture(string currencyId)
    {
        var views = services.viewDataManager;
        return services.currencyManager.IsVantorCurrency(currencyId)
            ? views.GetOrCreate<CardViewData, VantorCurrencyData>(currencyId, overrideInEvent: true).spriteSmall
            : views.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>(currencyId, overrideInEvent: true).goalIconSprite;
    }
}
