/*
 * Resolves a product's authored picture references and text ids whenever they are read. The
 * picture properties give the reference's asset or null, while the texts go through TextOf and are
 * never null. The id ties the record to its product and is what WillOverrideSelector compares.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The tile, pictures and texts of one product. A picture or text that it doesn't name stays the template's.</summary>
[Authored, ListedViewData]
public class ProductViewData : ViewDataTemplate, IProductViewData, IViewDataOverrider
{
    [Authored]
    private AssetReferenceSprite? _productIcon;

    [Authored]
    private AssetReferenceSprite? _frame;

    [Authored]
    private AssetReferenceSprite? _backgroundSprite;

    [Authored]
    private AssetReferenceSprite? _bannerSprite;

    [Authored]
    private LocalizableString? bannerLocId;

    [Authored]
    private LocalizableString? categoryLocId;

    [Authored]
    private LocalizableString? nameLocId;

    [Authored]
    private LocalizableString? descriptionLocId;

    [Authored]
    private LocalizableString? highlightedCardsTitleLocId;

    [Authored]
    private LocalizableString? buyButtonLocId;

    [Authored]
    private LocalizableString? collectGachaButtonLocId;

    /// <summary>The product's id.</summary>
    [Authored]
    public string id { get; private set; } = null!;

    /// <summary>
    /// Null when no reference was authored; ProductView.Init then falls back on the picture that
    /// the sprite already has.
    /// </summary>
    public Picture? productIcon => _productIcon?.asset;

    public Picture? frame => _frame?.asset;

    public Picture? backgroundSprite => _backgroundSprite?.asset;

    public Picture? bannerSprite => _bannerSprite?.asset;

    public string localizedBannerText => TextOf(bannerLocId);

    public string localizedCategory => TextOf(categoryLocId);

    public string localizedName => TextOf(nameLocId);

    public string localizedDescription => TextOf(descriptionLocId);

    public string localizedHighlightedCardsTitle => TextOf(highlightedCardsTitleLocId);

    public string localizedBuyLabel => TextOf(buyButtonLocId);

    public string localizedCollectGachaLabel => TextOf(collectGachaButtonLocId);

    /// <summary>
    /// Matches by id alone and with exact case: two records with the id "eggs" match even if their
    /// subclasses differ, and view data of other kinds never does.
    /// </summary>
    public bool WillOverrideSelector(IViewData viewData) => viewData is ProductViewData other && other.id == id;

    /// <summary>
    /// Covers both an id that wasn't authored and a null from GetLocalized, so callers need no
    /// check of their own.
    /// </summary>
    private static string TextOf(LocalizableString? text) => text?.GetLocalized() ?? "";
}
