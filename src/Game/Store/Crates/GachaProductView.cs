/*
 * Builds a crate's tile and keeps it current. Init fills the title colour, cards, currencies and
 * price, and leaves behind the crate's contents and the currency entries, which are used again
 * when the tile is enabled or its availability changes. A press opens a details dialog, whose
 * events are passed on to the tile's own listeners. GachaProductViewData supplies the colours,
 * pictures and texts for the tile and the dialog, and the small subclasses only give distinct
 * types.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A crate's tile, with a few of the cards and currencies that it may hold.</summary>
public class GachaProductView : ProductView
{
    [Authored]
    private Label? highlightedCardsTitle;

    [Authored]
    private CrateContentsRow? cardContents;

    [Authored]
    private CrateContentsRow? currencyContents;

    /// <summary>Would set one crate apart from the others. None is.</summary>
    [Authored]
    private SceneObject? featuredComponents;

    /// <summary>
    /// Null until Init has run, which ResetMaxCurrencyValues takes as a sign that there is nothing
    /// to refresh.
    /// </summary>
    private CrateContents? contents;
    /// <summary>
    /// Stays empty on a tile without a currency row, so the loops over it do nothing.
    /// </summary>
    private List<GachaCurrencyContentsView> currencyContentsViews = [];

    /// <summary>
    /// Call it once for each tile, since every call adds another press handler. The base call comes
    /// first because the helpers below read the inherited productViewData, services and lifetime,
    /// which this class doesn't set itself.
    /// </summary>
    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        contents = new CrateContents(productData, services);
        // View data of another type costs only the title colour: the error is logged and the rest
        // of the tile is still built. Without a dialogTitleColor the label keeps the colour that
        // it has.
        if (productViewData is GachaProductViewData looks)
            productLabel?.Colour = looks.dialogTitleColor ?? productLabel.Colour;
        else
            Log.Error($"Could not cast IProductViewData as a GachaProductViewData. Type was {productViewData.GetType().Name}");
        featuredComponents?.IsActiveSelf = false;
        InitHighlightedCards(contents);
        InitHighlightedCurrencies(contents);
        UpdateBuyButton();
        // The labels and rows may be missing, but the button must be there: a null one throws
        // here.
        button!.onClick += HandleButtonPressed;
    }

    public override void UpdateProductAvailability(bool isAvailable)
    {
        base.UpdateProductAvailability(isAvailable);
        // Only the currency entries are switched along with the tile; the mini cards get no call
        // here.
        foreach (var entry in currencyContentsViews)
        {
            if (isAvailable)
                entry.Enable();
            else
                entry.Disable();
        }
    }

    /// <summary>
    /// An override can open another kind of details dialog through ShowDetails, which also connects
    /// the dialog's events.
    /// </summary>
    public virtual void HandleButtonPressed() =>
        ShowDetails<GachaProductDetailsDialog>(dialog => dialog.Init(productData, services));

    protected virtual void UpdateBuyButton() => ShowPrice();

    /// <summary>
    /// Opens the dialog under the tile's lifetime. The handlers are attached once OpenWindow has
    /// returned, so an event raised before that doesn't reach the tile.
    /// </summary>
    protected void ShowDetails<TDialog>(Action<TDialog> init)
        where TDialog : GachaProductDetailsDialog
    {
        var dialog = services.OpenWindow<TDialog>(init, lifetime);
        dialog.onGotoStore += RaiseGotoStore;
        dialog.onCratePurchased += HandleCratePurchased;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ResetMaxCurrencyValues();
    }

    private void HandleCratePurchased()
    {
        // The button is refreshed first, so listeners to the purchase find the tile already
        // updated.
        UpdateBuyButton();
        RaiseProductPurchase();
    }

    /// <summary>The player's income and bonus may have grown while the tile was out of sight.</summary>
    private void ResetMaxCurrencyValues()
    {
        // The tile can be enabled before Init, when there are no contents yet. Without entries the
        // calculation would be wasted.
        if (contents is null || currencyContentsViews.Count == 0)
            return;

        // The amounts are worked out once for all entries. Each entry's currency must have a key
        // in the result, or the lookup throws.
        var most = contents.GetMaxCurrencyValues();
        foreach (var entry in currencyContentsViews)
            entry.UpdateCurrencyValue(most[entry.currencyId]);
    }

    private void InitHighlightedCards(CrateContents crate)
    {
        highlightedCardsTitle?.Text = productViewData.localizedHighlightedCardsTitle;
        // A crate without highlighted cards hides the title, though its text is set.
        highlightedCardsTitle?.Object.IsActiveSelf = crate.HighlightedCards.Length > 0;
        // The lambda runs only inside Fill, so cardContents can't be null there. Without a card
        // row the result is null, and the loop below gets an empty list instead.
        var cards = cardContents?.Fill(crate.HighlightedCards, id => lifetime.AddMiniCard(services, id, cardContents.Transform));
        // Stack lifts each card above all that the tile's set already holds, so the second card
        // lies above the first.
        foreach (var card in cards ?? [])
            _layerableElements.Stack(card.layerableElements);
    }

    private void InitHighlightedCurrencies(CrateContents crate)
    {
        if (currencyContents is null)
            return;

        // The entries are kept because OnEnabled and UpdateProductAvailability go through them
        // later.
        currencyContentsViews = crate.AddCurrencyEntries(lifetime, currencyContents);
        foreach (var entry in currencyContentsViews)
            StackChild(entry);
    }
}

/// <summary>A crate's tile, and what its dialog shows differently.</summary>
[Authored]
public class GachaProductViewData : ProductViewData
{
    [Authored]
    private AssetReferenceSprite? _dialogSprite;

    [Authored]
    private AssetReferenceSprite? _dialogFrame;

    [Authored]
    private AssetReferenceSprite? _dialogDarkenSprite;

    [Authored]
    private LocalizableString? additionalTitleLocId;

    /// <summary>Whether the dialog takes the frame, the edges and the colours from here.</summary>
    [Authored]
    public bool applyCustomDialogData { get; private set; }

    /// <summary>
    /// Null when the data sets no colour, so a reader needs a fallback of its own.
    /// </summary>
    [Authored]
    public Colour? dialogBackgroundColor { get; private set; }

    /// <summary>The colour of the crate's name, also on the tile.</summary>
    [Authored]
    public Colour? dialogTitleColor { get; private set; }

    /// <summary>The crate's picture in the dialog, if it isn't the tile's.</summary>
    public Picture? dialogSprite => _dialogSprite?.asset;

    /// <summary>
    /// Null both without a reference and when the reference has no asset.
    /// </summary>
    public Picture? dialogFrame => _dialogFrame?.asset;

    /// <summary>Lies along the edges of the dialog's background.</summary>
    public Picture? dialogDarkenSprite => _dialogDarkenSprite?.asset;

    /// <summary>
    /// A missing text gives an empty string, never null, so it can go straight into a label.
    /// </summary>
    public string localizedAdditionalTitle => additionalTitleLocId?.GetLocalized() ?? "";
}

public sealed class GachaProductFullWidthView : GachaProductView;

[Authored]
public sealed class GachaProductFullWidthViewData : GachaProductViewData;

public class GachaProductHalfWidthView : GachaProductView;

[Authored]
public class GachaProductHalfWidthViewData : GachaProductViewData;
