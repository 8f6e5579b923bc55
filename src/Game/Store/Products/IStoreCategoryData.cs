namespace Vantor;

public interface IStoreCategoryData : IStaticData
{
    bool isActive { get; }

    /// <summary>The store lists low numbers first.</summary>
    int priority { get; }

    string[] productIds { get; }

    /// <summary>Whether it only shows once the player has automated a scheme.</summary>
    bool requiresAutomation { get; }

    bool HasAvailableProducts(IPurchaseManager purchaseManager, IDataManager dataManager);
}
