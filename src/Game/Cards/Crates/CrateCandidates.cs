namespace Vantor;

/// <summary>What a crate can pay to one player. The server rolls among these, and the odds that the game shows count them.</summary>
public sealed class CrateCandidates(IDataManager records, Predicate<VantorCurrencyData> isUnlocked)
{
    private readonly VantorCurrencyData[] cards = [.. records.GetAllData<VantorCurrencyData>().Where(card => card.isActive)];

    /// <summary>An item whose cards the player can't get is left out, so the slot's other items share its weight.</summary>
    public GachaItem[] ItemsOf(GachaSlot slot) =>
        Array.FindAll(slot.gachaItems, item =>
            item.weight > 0
            && (
                records.GetData<IRewardData>(item.rewardId) is not RarityCurrencyRewardData reward
                || CardsOf(item, reward).Length > 0
            )
        );

    /// <summary>The cards of which the item pays one.</summary>
    /// <param name="reward">The item's.</param>
    public VantorCurrencyData[] CardsOf(GachaItem item, RarityCurrencyRewardData reward) =>
        Array.FindAll(cards, card => item.CanPay(reward, card, isUnlocked));
}
