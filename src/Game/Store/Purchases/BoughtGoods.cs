namespace Vantor;

/// <summary>Whether a content takes what was bought for real money in another. An event takes only what it sells itself.</summary>
public static class BoughtGoods
{
    /// <summary>The main game takes all, also from an offer that is gone.</summary>
    public static bool TakesGoodsOf(this VantorContentData content, string offerId) =>
        !content.isEvent || content.offerIds.Contains(offerId);

    public static bool TakesCrate(this VantorContentData content, string crateId, IDataManager records) =>
        !content.isEvent
        || records.GetAllData<IProductData>().Any(product => product.rewardId == crateId && content.Sells(product.id, records));

    /// <summary>Whether the product stands in the content's store.</summary>
    public static bool Sells(this VantorContentData content, string productId, IDataManager records) =>
        content.storeCategoryIds.Any(id => records.GetData<IStoreCategoryData>(id).productIds.Contains(productId));
}
