namespace Vantor;

public static class OfferGoods
{
    /// <summary>An event takes the goods of its own offers only. The main game takes all, also of an offer that is gone.</summary>
    public static bool TakesGoodsOf(this VantorContentData content, string offerId) =>
        !content.isEvent || content.offerIds.Contains(offerId);
}
