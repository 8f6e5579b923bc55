namespace Vantor.Tests;

public class EconomyTests
{
    private const string Payout = Economy.CATEGORY_BUSINESS_PAYOUT;
    private const string Speed = Economy.CATEGORY_BUSINESS_SPEED;

    private readonly TestGame game = new();

    [Fact]
    public void What_is_added_comes_before_what_multiplies()
    {
        new Bonus(new ModifierData(false, TestGame.Cans, Payout, ModifierType.Multiplicative, [2])).RegisterModifier(
            game.Economy
        );
        new Bonus(new ModifierData(true, "", Payout, ModifierType.Additive, [5])).RegisterModifier(game.Economy);
        game.BuyFirstScheme();

        Assert.Equal((4 + 5) * 2, game.Economy.GetPayout(game.Scheme, true));
        Assert.Equal((4 + 5) * 2, game.Economy.GetPayout("Season1", TestGame.Cans, true));
        Assert.Equal(4, game.Economy.GetPayout(game.Scheme, false));
    }

    [Theory]
    [InlineData(ModifierType.Additive, 1.5, 0.5)]
    [InlineData(ModifierType.Additive, 8, 0.01)]
    [InlineData(ModifierType.Multiplicative, 4, 0.5)]
    [InlineData(ModifierType.Multiplicative, 0, 0.01)]
    public void Speed_modifiers_shorten_a_cycle_but_never_to_nothing(ModifierType type, double amount, double seconds)
    {
        new Bonus(new ModifierData(false, TestGame.Cans, Speed, type, [amount])).RegisterModifier(game.Economy);
        Assert.Equal(seconds, game.Scheme.speed);
    }

    [Fact]
    public void An_upgrade_can_be_previewed_up_to_the_last_level()
    {
        game.BuyFirstScheme();
        game.Currencies.AddCurrencyAmount("CanCard", 1);
        var card = game.Currencies.GetVantorCurrency("CanCard");

        Assert.Equal(
            [8, 12, 20, 20],
            Enumerable.Range(0, 4).Select(levels => game.Economy.GetPayout(game.Scheme, true, levels, card))
        );
    }

    [Fact]
    public void A_scheme_that_arrives_later_gets_what_changes_every_scheme()
    {
        game.Currencies.AddCurrencyAmount("FastCard", 1);
        game.Records.AddData("Late", new VantorSchemeData { id = "Late" });

        var seconds = 10.0;
        game.Economy.ApplyModifiers("Late", Speed, 0, null, ref seconds);

        Assert.Equal(5, seconds);
    }

    [Fact]
    public void A_modifier_without_a_target_is_refused_as_a_whole()
    {
        var bonus = new Bonus(
            new ModifierData(true, "", Payout, ModifierType.Additive, [5]),
            new ModifierData(false, "Nobody", Payout, ModifierType.Additive, [5])
        );

        Assert.Throws<KeyNotFoundException>(() => bonus.RegisterModifier(game.Economy));
        Assert.Null(game.Economy.GetModifiersAffectingModifiable(TestGame.Cans, Economy.CATEGORY_BUSINESS_PROGRESSION_COST));
        Assert.DoesNotContain(bonus, game.Economy.GetModifiersAffectingModifiable(TestGame.Cans, Payout)!);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(22, 0)]
    [InlineData(22.11, 1)]
    [InlineData(45.42, 2)]
    [InlineData(1e300, 4)] // the next breakpoint is at 5 customers
    public void The_player_is_offered_as_many_customers_as_the_money_buys(double cash, int customers)
    {
        game.BuyFirstScheme();
        game.Cash = cash;

        Assert.Equal(customers, game.Economy.GetMaxProgression(null, game.Scheme, true));
        if (customers > 0)
            Assert.True(game.Scheme.CanIncrementProgression(customers));
    }

    [Fact]
    public void Costs_beyond_all_numbers_are_merely_out_of_reach()
    {
        game.BuyFirstScheme();
        game.Cash = 1e300;

        Assert.Equal(double.MaxValue, game.Economy.GetIncrementProgressionCost(int.MaxValue, game.Scheme, true));
        Assert.False(game.Scheme.CanIncrementProgression(int.MaxValue));
    }

    [Fact]
    public void A_power_below_the_first_reward_shows_that_reward_as_the_next()
    {
        AscensionRewardGroup[] groups = [new(10, ["Crate"]), new(30, ["Crate", "Card"])];
        game.Records.AddData("Ascension", new AscensionRewardData("Ascension", false, [], groups));
        var season = game
            .Records.GetData<ISeasonData>("Season1")
            .CreateSeason(game.Player, game.Rewards, game.Currencies, game.Economy, game.Records, game.Actions, game.Difficulty);

        PowerInfo Info() => game.Economy.GetAscensionPowerInfo(season, Economy.CATEGORY_ASCENSION_POWER, "Ascension", true);

        Assert.Equal(
            (0, 0, 10, "0/10"),
            (Info().level, Info().currentLevelPowerBase, Info().nextLevelPowerTarget, Info().progressDisplay)
        );

        new Bonus(
            new ModifierData(false, "Season1", Economy.CATEGORY_ASCENSION_POWER, ModifierType.Additive, [30])
        ).RegisterModifier(game.Economy);
        Assert.Equal((2, "MAX", 1, 2), (Info().level, Info().progressDisplay, Info().progressPercentage, Info().bonus));
    }

    [Fact]
    public void Players_share_the_records_but_not_the_levels()
    {
        var player = new TestPlayer();
        var economy = new VantorEconomy();
        var currencies = new VantorCurrencyManager();
        economy.Load(game.Records, player, currencies, null);
        currencies.Load(game.Records, player, game.Actions, game.Timer, economy, null);

        currencies.AddCurrencyAmount("FastCard", 1);
        game.Currencies.AddCurrencyAmount("FastCard", 2);
        game.Currencies.GetVantorCurrency("FastCard").Upgrade();

        Assert.Equal((0.5, 1), (SecondsOf(game.Economy), SecondsOf(economy)));

        static double SecondsOf(Economy economy)
        {
            var seconds = 2.0;
            economy.ApplyModifiers(TestGame.Cans, Speed, 0, null, ref seconds);
            return seconds;
        }
    }

    [Theory]
    [InlineData(IncrementMode.Multiplicative, 1000, 0, new double[] { 1000, 1500, 3000, 3000 })]
    [InlineData(IncrementMode.Additive, 4, 0, new double[] { 4, 6, 7, 7 })]
    [InlineData(IncrementMode.Additive, 4, 5, new double[] { 4, 5, 5, 5 })]
    [InlineData(IncrementMode.None, 7, 5, new double[] { 5, 5, 5, 5 })]
    public void Numbers_grow_with_each_playthrough(IncrementMode mode, double amount, double cap, double[] expected)
    {
        var difficulty = new VantorDifficultyManager();
        var amounts = Enumerable
            .Range(0, expected.Length)
            .Select(playthrough =>
            {
                difficulty.UpdateGlobalModifier(playthrough);
                return difficulty.Get([0, 1.5f, 3], amount, cap, mode);
            });
        Assert.Equal(expected, amounts);
    }

    [Fact]
    public void Whole_numbers_grow_by_whole_steps()
    {
        var difficulty = new VantorDifficultyManager();
        difficulty.UpdateGlobalModifier(1);

        Assert.Equal(5, difficulty.Get([0, 1.5f, 3], 4, 0, IncrementMode.Additive));
        Assert.Equal(4, difficulty.Get([0, 1.5f, 3], 4, 0, IncrementMode.Multiplicative));
        Assert.Equal(int.MaxValue, difficulty.Get([0, 3], int.MaxValue, 0, IncrementMode.Multiplicative));
    }

    private sealed class Bonus(params ModifierData[] rows) : IModifier
    {
        public IModifierData modifierData { get; } = new BoundModifiers(rows, () => 0);

        public void RegisterModifier(IEconomy economy) => economy.RegisterModifer(this);

        public void UnregisterModifier(IEconomy economy) => economy.UnregisterModifier(this);

        public void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels) =>
            throw new NotSupportedException();

        public void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels) =>
            modifierDataToApply.Apply(ref value);
    }
}
