namespace Vantor.Server;

/// <summary>
/// Picks what a crate slot pays: an item by its weight, and for an item that names many cards one of them. The game's
/// <see cref="CrateOdds"/> tells players the same odds.
/// </summary>
internal sealed class CrateRoller(IDataManager records, Predicate<VantorCurrencyData> isUnlocked)
{
    private readonly CrateCandidates candidates = new(records, isUnlocked);
    private readonly CrateCandidates everything = new(records, _ => true);

    /// <summary>Nothing where the slot holds only cards that the player can't get.</summary>
    /// <param name="dice">any number. The same one pays the same, unless it comes to a card that the player has got since.</param>
    public RewardResult? Roll(GachaSlot slot, int dice)
    {
        var items = candidates.ItemsOf(slot);
        if (items.Length == 0)
            return null;

        var random = new Random(dice);
        return Pay(Throw(everything.ItemsOf(slot), item => item.weight, items.Contains, random), random);
    }

    /// <summary>Throws again for what the player can't get.</summary>
    private static T Throw<T>(T[] all, Func<T, int> weigh, Predicate<T> isPossible, Random random)
    {
        while (true)
        {
            var left = random.Next(all.Sum(weigh));
            var thrown = all.First(one => (left -= weigh(one)) < 0);
            if (isPossible(thrown))
                return thrown;
        }
    }

    private RewardResult Pay(GachaItem item, Random random)
    {
        switch (records.GetData<IRewardData>(item.rewardId))
        {
            case RarityCurrencyRewardData reward:
                var cards = candidates.CardsOf(item, reward);
                var card = Throw(everything.CardsOf(item, reward), _ => 1, cards.Contains, random);
                return Result(item, card.id, Between(reward, random));
            case DynamicCurrencyRewardData reward:
                return new(reward.currencyId, reward.fallbackAmount, 0, true, item.allowAsRandomReward, reward.secondsOfPayout);
            case CurrencyRewardData reward:
                return Result(item, reward.currencyId, Between(reward, random));
            case var reward:
                throw new RefusedException("SERVER_ERROR", $"A crate can't pay {reward.GetType().Name} {item.rewardId}");
        }
    }

    private static RewardResult Result(GachaItem item, string currencyId, double amount) =>
        new(currencyId, amount, 0, false, item.allowAsRandomReward, 0);

    private static double Between(IRangeRewardData reward, Random random) =>
        Math.Min(reward.max, reward.min + Math.Floor(random.NextDouble() * (reward.max - reward.min + 1))); // max may be a half
}
