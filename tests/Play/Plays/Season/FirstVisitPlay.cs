namespace Vantor.Play;

public static class FirstVisitPlay
{
    private static readonly TimeSpan Visit = TimeSpan.FromMinutes(30);

    /// <summary>A scheme that takes longer than this to save for is no help to a goal that is shown now.</summary>
    private static readonly TimeSpan Soon = TimeSpan.FromMinutes(3);

    private const int SchemesOfVisit = 5;

    [Play("The first half hour of each later season, at a person's speed: a fifth scheme, and never two goals that wait for one")]
    public static void FirstVisit(Player player)
    {
        player.ServerSeed = player.Seed + 1;
        using var game = LongGame.Start(player, Saves.BeforeFire, hasOwnLuck: true);
        game.Shops = true;
        game.Burn();
        while (game.SeasonNumber <= 8)
        {
            Stay(game, player.Seed);
            game.PlaySeason();
        }
    }

    private static void Stay(LongGame game, int seed)
    {
        var (season, records) = (game.Session.Episode!, game.Session.Services.dataManager);
        var (pace, stuck) = (new UnhurriedPace(game), new HashSet<string>());
        var person = new SensiblePlayer(game.Session, new UnhurriedHands(game, seed, Look)) { Shops = true };
        while (pace.Time < Visit && !season.CanAscend())
        {
            game.Pass(TimeSpan.FromSeconds(1));
            person.Act(isLeaving: false);
        }

        var schemes = pace.TimesOf("scheme");
        var goals = pace.TimesOf("goal");
        var longest = goals.Zip(goals.Skip(1), (time, next) => next - time).Max();
        Console.WriteLine(
            $"Season {game.SeasonNumber}: schemes after {string.Join(" ", schemes.Select(time => $"{time:m\\:ss}"))}, "
                + $"{goals.Length} goals, at most {longest:m\\:ss} between them"
        );
        Assert.InRange(schemes.Length, SchemesOfVisit, int.MaxValue);
        Assert.InRange(longest.TotalMinutes, 0, 15); // mostly five to eight, but cards are a matter of luck
        Assert.Empty(stuck);

        void Look()
        {
            pace.Look(canBuy: true);
            var waiting = season.goals.Where(goal => goal is { canClaim: false } && WaitsForScheme(goal, season, game.Cash));
            if (waiting.Count() > 1)
                stuck.Add(
                    string.Join(" and ", waiting.Select(goal => records.GetData<IVantorStaticData>(goal!.goalData.id).dataName))
                );
        }
    }

    private static bool WaitsForScheme(IGoal goal, Episode season, double cash)
    {
        var closed = season.businesses.Where(scheme => !scheme.businessSavedData.isPurchased).OrderBy(scheme => scheme.costToBuy);
        var open = season.businesses.Length - closed.Count();
        var needed = goal.goalData switch
        {
            GetCustomersForSpecificBusinessGoalData data => Find(data.businessId),
            CollectFromSpecificBusinessGoalData data => Find(data.businessId),
            AutomateSpecificBusinessGoalData data => Find(data.businessId),
            BuySpecificBusinessGoalData data => Find(data.businessId),
            GetCustomersForBusinessesGoalData data => FindLast(data.businessAmount),
            AutomateBusinessesGoalData data => FindLast(data.amount),
            GetCustomersForAllBusinessesGoalData => closed.LastOrDefault(),
            _ => null,
        };
        var income = season.businesses.Except(closed).Sum(scheme => ((VantorScheme)scheme).payoutCurrencyPerSecond);
        return needed?.costToBuy > cash + income * Soon.TotalSeconds;

        IBusiness? Find(string id) => closed.FirstOrDefault(scheme => scheme.businessData.id == id);
        IBusiness? FindLast(double schemes) => schemes > open ? closed.ElementAt((int)schemes - open - 1) : null;
    }

    /// <summary>Does what the <see cref="SensiblePlayer"/> has decided as a person with a mouse would: one thing at a time.</summary>
    private sealed class UnhurriedHands(LongGame game, int seed, Action look) : IHands
    {
        private const int ClicksInCollection = 4;

        private readonly Random dice = new(seed);
        private readonly ModelHands hands = new(game.Session);

        public void Collect(VantorScheme scheme)
        {
            if (scheme.CanCollect())
                Do(1, () => hands.Collect(scheme));
        }

        public void Buy(VantorScheme scheme) => Do(1, () => hands.Buy(scheme));

        public void Automate(VantorScheme scheme) => Do(2, () => hands.Automate(scheme));

        public void BuyCustomers(VantorScheme scheme, int count) => Do(1, () => hands.BuyCustomers(scheme, count));

        public void ClaimGoal(int slot) => Do(1, () => hands.ClaimGoal(slot));

        public void Upgrade(VantorCurrency card) => Do(ClicksInCollection, () => hands.Upgrade(card));

        public void Open(TimerGachaReward freeCrate) => Do(ClicksInCollection, () => hands.Open(freeCrate));

        public void BuyCopy(string cardId) => Do(ClicksInCollection, () => hands.BuyCopy(cardId));

        public void BuyCrate(string productId) => Do(ClicksInCollection, () => hands.BuyCrate(productId));

        public void BuyCash(string productId) => Do(ClicksInCollection, () => hands.BuyCash(productId));

        private void Do(int clicks, Action act)
        {
            for (var click = 0; click < clicks; click++)
                game.Pass(TimeSpan.FromSeconds(double.Lerp(1.5, 3, dice.NextDouble())));
            act();
            look();
        }
    }
}
