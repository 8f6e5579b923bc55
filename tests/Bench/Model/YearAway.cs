/*
 * Compares settling a long absence with settling a short one, for a player with eight automated
 * schemes and 69 cards. Each run restarts the player, moves a test clock on and opens the game
 * again as a new FullSeason, which takes over the player, the clock and the records but makes its
 * managers anew. YearAway keeps the newest season for the next run, so both sides go on with the
 * same player and clock.
 */
using Vantor.Tests;

namespace Vantor.Bench;

public sealed class YearAway : IComparison
{
    private FullSeason season = new();

    public string What => "coming back after a year against coming back after an hour";

    public void Ours() => season = season.ComeBackAfter(TimeSpan.FromDays(365));

    public void Plain() => season = season.ComeBackAfter(TimeSpan.FromHours(1));
}

/// <summary>As much as a late season has: eight automated schemes, and the whole collection of cards that improve them.</summary>
internal sealed class FullSeason
{
    private const int Schemes = 8;
    private const int Cards = 69;

    private readonly DummyActionManager actions = new();
    private readonly TestClock clock;
    private readonly VantorCurrencyManager currencies = new();
    private readonly VantorEconomy economy = new();
    private readonly TestPlayer player;
    private readonly DataManager records;
    private readonly VantorTimerService timer;

    /// <summary>
    /// Only a fresh player comes through here: the cards are given first, then the schemes are
    /// bought and automated. Coming back uses the private constructor alone and relies on what the
    /// player has kept.
    /// </summary>
    public FullSeason()
        : this(new TestPlayer(), new TestClock(), MakeRecords())
    {
        for (var i = 0; i < Cards; i++)
            currencies.AddCurrencyAmount($"Card{i}", 1);
        foreach (var scheme in OpenSchemes())
        {
            scheme.Buy();
            scheme.Automate();
        }
    }

    private FullSeason(TestPlayer player, TestClock clock, DataManager records)
    {
        this.player = player;
        this.clock = clock;
        this.records = records;
        // The currencies get both the timer and the economy, so these have to be ready before
        // currencies.Load.
        timer = new VantorTimerService(clock, 1);
        economy.Load(records, player, currencies, null);
        currencies.Load(records, player, actions, timer, economy, null);
    }

    /// <summary>Closes the game, opens it again after the time, and settles what happened meanwhile.</summary>
    public FullSeason ComeBackAfter(TimeSpan away)
    {
        // A run adds a year at most and a DateTime reaches to 9999, so the addition below can't
        // overflow. The fresh season brings a clock of its own.
        if (clock.now.Year > 9000)
            return new FullSeason(); // on a fast machine the dates end before the measurement

        player.Restart();
        // Moved before the new season is made, so the game finds the whole absence at once when
        // its schemes open. The old season shares this clock and player, so callers go on with the
        // returned one.
        clock.now += away;
        var later = new FullSeason(player, clock, records);
        later.OpenSchemes();
        return later;
    }

    private static DataManager MakeRecords()
    {
        var records = new DataManager();
        records.Load(null);
        records.AddData("Cash", new VantorSimpleCurrencyData { id = "Cash" });
        records.AddData("Breakpoints", new VantorBreakpointSequenceData("Breakpoints", []));
        for (var i = 0; i < Schemes; i++)
            records.AddData($"Scheme{i}", new VantorSchemeData { id = $"Scheme{i}" });
        for (var i = 0; i < Cards; i++)
            records.AddData(
                $"Card{i}",
                new VantorCurrencyData
                {
                    id = $"Card{i}",
                    isActive = true,
                    modifierDatas = [Improvement(i)],
                }
            );
        return records;
    }

    /// <summary>
    /// Cards go round the schemes, and one in five is for speed: card 11 belongs to Scheme3 (11 %
    /// 8) and to speed (11 % 5 = 1), card 12 to Scheme4 and to payout. Schemes 0 to 4 get nine
    /// cards each, the other three get eight.
    /// </summary>
    private static ModifierData Improvement(int card) =>
        new(
            card % 10 == 0,
            $"Scheme{card % Schemes}",
            card % 5 == 1 ? Economy.CATEGORY_BUSINESS_SPEED : Economy.CATEGORY_BUSINESS_PAYOUT,
            ModifierType.Multiplicative,
            [1, 1.5, 2, 3, 4]
        );

    private List<IBusiness> OpenSchemes()
    {
        // ToList opens the schemes once, here; without it, each loop below would open a new set.
        var schemes = Enumerable.Range(0, Schemes).Select(OpenScheme).ToList();
        foreach (var scheme in schemes)
            scheme.InitBusinessState();
        // A loop of its own, so that no scheme is activated before InitBusinessState has run for
        // all.
        foreach (var scheme in schemes)
            scheme.Activate();
        return schemes;
    }

    private IBusiness OpenScheme(int number)
    {
        var balance = new VantorBusinessBalanceData
        {
            buyCurrencyId = "Cash",
            automateCurrencyId = "Cash",
            progressionCurrencyId = "Cash",
            payoutCurrencyId = "Cash",
            basePayout = 1,
            baseSpeed = 1 + number,
        };
        var id = $"Scheme{number}";
        // The saved data comes from the player, who outlives the season, so a scheme that's opened
        // again is tied to the same player's data. The speeds in the balance run from 1 for
        // Scheme0 to 8 for Scheme7.
        return records
            .GetData<IBusinessData>(id)
            .CreateBusiness(
                records,
                currencies,
                economy,
                new VantorRewardManager(),
                actions,
                timer,
                player,
                balance,
                records.GetData<IBreakpointSequenceData>("Breakpoints"),
                new VantorDifficultyManager(),
                (BusinessSavedData)player.GetSavedData<IBusinessData>(id, records)
            );
    }
}
