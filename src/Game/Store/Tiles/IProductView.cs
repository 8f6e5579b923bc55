namespace Vantor;

/// <summary>A tile as its category handles it. The methods are called in this order.</summary>
public interface IProductView : IView
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    void Init(ProductViewData productViewData, IProductData productData, ScreenServices services);

    /// <summary>Called when the tile is on its layers.</summary>
    void InitChildViews();

    /// <summary>A product that can't be bought shows that there is no connection, in place of its price.</summary>
    void UpdateProductAvailability(bool isAvailable);
}
