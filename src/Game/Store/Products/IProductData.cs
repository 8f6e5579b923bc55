using Tessaro.Core;

namespace Vantor;

/// <summary>Something that the store sells.</summary>
public interface IProductData : IStaticData
{
    /// <summary>Only active products are on sale.</summary>
    bool isActive { get; }

    ProductType productType { get; }

    /// <summary>Whether it costs real money.</summary>
    bool isPremium { get; }

    bool isFeatured { get; }

    /// <summary>The product's ids in the platforms' stores; null for a product that costs a currency of the game.</summary>
    PlatformProductId[]? platformProductIds { get; }

    /// <summary>The currency that pays for it; empty for real money.</summary>
    string currencyId { get; }

    string rewardId { get; }

    IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData);

    PlatformProductId? GetPlatformProductId(RuntimePlatform targetPlatform);
}
