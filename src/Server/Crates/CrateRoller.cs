namespace Vantor.Server;

/// <summary>
/// Picks what a crate slot pays: an item by its weight, and for an item that names many cards one of them. The game's
/// <see cref="CrateOdds"/> tells players the same odds.
/// </summary>
internal sealed class CrateRoller(IDataManager records, Predicate<VantorCurrencyData> isUnlocked)
{
    private readonly CrateCandidates candidates = new(records, isUnlocked);

    /// <summary>Nothing where the slot holds only cards that the player can't get.</summary>
    /// <param name="dice">any number. The same one pays the same, until the player can get other cards.</param>
    public RewardResult? Roll(GachaSlot slot, int dice)
    {
        var random = new Random(dice);
        var items = candidates.ItemsOf(slot);
        var left = random.Next(items.Sum(item => item.weight));
        foreach (var item in items)
        {
            left -= item.weight;
            if (left < 0)
                return Pay(item, random);
        }

        return null;
    }

    private RewardResult Pay(GachaItem item, Random random)
    {
        switch (records.GetData<IRewardData>(item.rewardId))
        {
            case TypeRarityCurrencyRewardData reward:
                var cards = candidates.CardsOf(item, reward);
                return Result(item, cards[random.Next(cards.Length)].id, Between(reward, random));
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
        reward.min + Math.Floor(random.NextDouble() * (reward.max - reward.min + 1));
}
