using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>
/// Does once more what a batch says that the player did, with what the server knows of the player. What the game claims to
/// have paid or got doesn't count.
/// </summary>
internal sealed class BatchReplay : IDisposable
{
    private const int MostCustomers = 1_000_000;

    /// <summary>The game's clock follows the server's, with little delay.</summary>
    private static readonly TimeSpan LargestDrift = TimeSpan.FromMinutes(2);

    private readonly Dictionary<string, Action<JsonElement>> rules;
    private readonly ContentLibrary content;
    private readonly string contentId;
    private readonly DateTime latest;
    private readonly VantorGameSave save;
    private readonly RolledCrates crates;
    private readonly FreeCrates freeCrates;
    private readonly Records owed;
    private readonly Inbox inbox;
    private SeasonReplay game;

    public BatchReplay(ContentLibrary content, string contentId, Player player, DateTime now)
    {
        this.content = content;
        this.contentId = contentId;
        latest = now + LargestDrift;
        crates = new RolledCrates(player.Crates);
        freeCrates = new FreeCrates(player.Openings, UnixTime.ToDateTime(player.LastPlayed * 1000) - LargestDrift);
        owed = player.Owed;
        inbox = player.Inbox;
        save = player.State.ToSave(contentId);
        game = new SeasonReplay(content, contentId, save);
        rules = new()
        {
            [nameof(BuyBusinessAction)] = Buy,
            [nameof(AutomateBusinessAction)] = Automate,
            [nameof(VantorIncrementBusinessProgressionAction)] = AddCustomers,
            [nameof(VantorCollectFromBusinessAction)] = Collect,
            [nameof(VantorClaimBreakpointAction)] = ClaimBreakpoint,
            [nameof(UpgradeAction)] = Upgrade,
            [nameof(VantorClaimGoalAction)] = ClaimGoal,
            [nameof(OpenVantorGachaAction)] = OpenCrate,
            [nameof(VantorAscendAction)] = Ascend,
            [nameof(ClaimSocialRewardAction)] = ClaimSocialReward,
            [nameof(ClaimMessageQueueAction)] = ClaimMessage,
            [nameof(BeginSeasonAction)] = Nothing, // a season that hasn't begun begins as soon as it is made
            [nameof(CreateGoalAction)] = Nothing,
            [nameof(EnableAutomationAction)] = Nothing,
            [nameof(EnableTimerGachaAction)] = Nothing,
            [nameof(RefreshPurchasableCardsAction)] = Nothing,
        };
    }

    /// <returns>False for an action whose effect only the game knows.</returns>
    /// <exception cref="RefusedException">No game does this.</exception>
    public bool Repeat(JsonElement action)
    {
        var name = action.GetProperty("name").GetString()!;
        if (!rules.TryGetValue(name, out var rule))
            return false;

        var data = action.GetProperty("data");
        var time = UnixTime.ToDateTime(data.GetProperty("timestamp").GetInt64());
        game.Clock.now = time < latest ? time : latest;
        Run(rule, data);
        if (game.Currencies.GetAllCurrencies().FirstOrDefault(IsOverdrawn) is { } missing)
            throw new RefusedException(
                "INVALID_ACTIONS",
                $"The player can't afford {name}: {missing.currencyData.id} {missing.Get()}"
            );
        return true;
    }

    /// <summary>The save key and the amount of everything that the player has.</summary>
    public IEnumerable<(string Key, double Amount)> GetAmounts() =>
        game
            .Currencies.GetAllCurrencies()
            .Select(currency =>
                (
                    SavedDataUtilities.GetKey(
                        game.Player.GetSavedDataKey<ICurrencyData>(currency.currencyData.id, game.Records),
                        CurrencySavedData.AMOUNT
                    ),
                    currency.Get()
                )
            );

    public void Dispose() => game.Dispose();

    /// <summary>What the game itself would refuse can't have happened.</summary>
    private static void Run(Action<JsonElement> rule, JsonElement data)
    {
        try
        {
            rule(data);
        }
        catch (Exception refusal) when (refusal is CurrencyException or RewardException or BusinessException or DataException)
        {
            throw new RefusedException("INVALID_ACTIONS", refusal.Message);
        }
    }

    private static bool IsOverdrawn(ICurrency currency) => currency.Get() <= -1;

    private static void Nothing(JsonElement data) { }

    private static string Text(JsonElement data, string field) => data.GetProperty(field).GetString()!;

    /// <summary>The amounts that an action says it paid, by currency.</summary>
    private static Dictionary<string, double> Claimed(JsonElement data) =>
        data.GetProperty("rewards")
            .EnumerateObject()
            .ToDictionary(reward => reward.Name, reward => reward.Value.GetProperty("delta").GetDouble());

    private Episode Season() => game.Season ?? throw new RefusedException("INVALID_ACTIONS", "The last season is over");

    private VantorScheme Scheme(JsonElement data)
    {
        var id = Text(data, "businessId");
        return Season().HasBusiness(id)
            ? (VantorScheme)Season().GetBusiness(id)
            : throw new RefusedException("INVALID_ACTIONS", $"The season has no {id}");
    }

    private void Buy(JsonElement data)
    {
        if (Scheme(data) is { businessSavedData.isPurchased: false } scheme)
            new BuyBusinessAction(scheme, game.Currencies, game.Clock).Do();
    }

    private void Automate(JsonElement data)
    {
        if (Scheme(data) is { businessSavedData.isAutomated: false } scheme)
            new AutomateBusinessAction(scheme, game.Currencies, game.Clock).Do();
    }

    private void AddCustomers(JsonElement data)
    {
        var (scheme, count) = (Scheme(data), data.GetProperty("count").GetInt32());
        if (count is < 1 or > MostCustomers)
            throw new RefusedException("INVALID_ACTIONS", $"Nobody buys {count} customers");

        var reached = scheme.businessSavedData.breakpointLevel;
        new VantorIncrementBusinessProgressionAction(game.Clock, scheme, count, game.Currencies, game.Economy, null).Do();
        while (reached < scheme.businessSavedData.breakpointLevel)
            owed[$"{scheme.businessData.id}.{++reached}"] = "breakpoint";
    }

    /// <summary>A cycle takes its time, unless it was a gift. One may have been on its way, and one more ends a little early.</summary>
    private void Collect(JsonElement data)
    {
        var (scheme, count) = (Scheme(data), data.GetProperty("count").GetInt32());
        var possible = (game.Clock.now - scheme.businessSavedData.startProducingTime).TotalSeconds / scheme.speed + 2;
        if (!data.GetProperty("skipTimeCheck").GetBoolean())
            count = (int)Math.Min(count, possible);
        if (count > 0)
            new VantorCollectFromBusinessAction(scheme, count, game.Currencies, game.Economy, game.Clock, false).Do();
    }

    /// <summary>Each breakpoint pays once.</summary>
    private void ClaimBreakpoint(JsonElement data)
    {
        var (scheme, level) = (Scheme(data), data.GetProperty("breakpointLevel").GetInt32());
        var debt = $"{scheme.businessData.id}.{level}";
        if (owed[debt] is null || scheme.breakpointSequence.GetBreakpoint(level - 1) is not VantorBreakpoint breakpoint)
            return;

        owed[debt] = null;
        var action = new VantorClaimBreakpointAction(game.Clock, scheme, level, game.Currencies, game.Rewards, _ => { });
        if (breakpoint.Crate is { } crate)
            action.UpdateDicebagRewardResults(Draw(crate, Claimed(data)));
        action.Do();
    }

    private void Upgrade(JsonElement data) =>
        new UpgradeAction(game.Currencies.GetVantorCurrency(Text(data, "upgradeableId")), game.Currencies, game.Clock).Do();

    /// <summary>Only the slot's own goal pays, and then comes the next one.</summary>
    private void ClaimGoal(JsonElement data)
    {
        var (season, slot) = (Season(), data.GetProperty("slotIndex").GetInt32());
        if (season.goals.ElementAtOrDefault(slot) is not { canClaim: true } goal || goal.goalData.id != Text(data, "goalId"))
            return;

        var rewardId = goal.goalData.rewardId;
        var results =
            !string.IsNullOrEmpty(rewardId) && game.Rewards.GetReward(rewardId) is VantorGachaReward crate
                ? Draw(crate, Claimed(data))
                : [];
        new VantorClaimGoalAction(season, goal, game.Currencies, game.Rewards, game.Clock, results).Do();
        season.CreateGoal(slot);
    }

    private void OpenCrate(JsonElement data)
    {
        if (game.Rewards.GetReward(Text(data, "gachaId")) is not VantorGachaReward crate)
            return;
        if (crate is TimerGachaReward free && !freeCrates.TryOpen(contentId, free.timerGachaRewardData, game.Clock.now))
            return;

        var claimed = Claimed(data);
        var bonus = Open(crate, []).GetBonus();
        if (claimed.Remove(bonus.currencyId, out var amount) && amount != bonus.amount)
            claimed[bonus.currencyId] = amount - bonus.amount;
        Open(crate, Draw(crate, claimed)).Do();
    }

    private OpenVantorGachaAction Open(VantorGachaReward crate, RewardResult[] results) =>
        new(game.Currencies, game.Clock, crate, game.Economy, game.Season, results);

    private void Ascend(JsonElement data)
    {
        if (!Season().CanAscend() || Text(data, "seasonId") != Season().seasonData.id)
            throw new RefusedException("INVALID_ACTIONS", "The season isn't over");

        var reward = game.Records.GetData<AscensionRewardData>(Season().seasonData.ascensionRewardId);
        new VantorAscendAction(
            game.Clock,
            game.Content,
            Season(),
            game.Currencies,
            game.Economy,
            reward,
            game.Rewards,
            game.Player
        ).Do();
        game.Content.contentSavedData.SetNewSeasonPlaythrough();
        owed.Clear();

        game.Save();
        game.Dispose();
        game = new SeasonReplay(content, contentId, save);
    }

    private void ClaimSocialReward(JsonElement data)
    {
        var id = Text(data, "socialRewardId");
        if (game.Player.GetSocialRewardClaimed(id))
            return;

        game.Player.SetSocialRewardClaimed(id);
        var rewardId = game.Records.GetData<SocialRewardData>(id).rewardId;
        var reward = game.Rewards.GetReward(rewardId);
        game.Rewards.ClaimReward(
            rewardId,
            results => TrackwellActionUtil.Credit(game.Currencies, reward, results, []),
            game.Clock.GetUnixTimeStampInMilliseconds()
        );
    }

    private void ClaimMessage(JsonElement data)
    {
        var brought = inbox.Claim(data.GetProperty("messageId").GetInt32());
        if (!data.GetProperty("skipRewards").GetBoolean())
            Credit([.. brought.Select(item => new RewardResult(item.Key, item.Value))]);
    }

    private void Credit(RewardResult[] results)
    {
        foreach (var result in results)
            game.Currencies.AddCurrencyAmount(result.currencyId, result.amount);
    }

    private RewardResult[] Draw(VantorGachaReward crate, Dictionary<string, double> claimed) =>
        crates.Draw(crate.rewardData.id, claimed, MostOf, result => DiceBag.IsValidRewardResult(game.Currencies, result));

    private double MostOf(RewardResult result)
    {
        var income = game.Season?.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
            .Sum(scheme => scheme.payoutCurrencyPerSecond)
            ?? 0;
        return Math.Max(result.amount, 1 + income * result.secondsOfPayout);
    }
}
