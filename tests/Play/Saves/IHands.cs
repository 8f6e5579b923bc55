namespace Vantor.Play;

/// <summary>Carries out what the <see cref="SensiblePlayer"/> has decided.</summary>
internal interface IHands
{
    void Collect(VantorScheme scheme);

    void Buy(VantorScheme scheme);

    void Automate(VantorScheme scheme);

    void BuyCustomers(VantorScheme scheme, int count);

    void ClaimGoal(int slot);

    void Upgrade(VantorCurrency card);

    void Open(TimerGachaReward freeCrate);

    /// <summary>Buys one copy from the store's shelf.</summary>
    void BuyCopy(string cardId);

    /// <summary>Buys a crate for eggs.</summary>
    void BuyCrate(string productId);

    /// <summary>Buys some minutes or hours of income for eggs.</summary>
    void BuyCash(string productId);
}
