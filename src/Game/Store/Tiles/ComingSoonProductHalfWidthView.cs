/*
 * Fills a tile with placeholder texts from its view data, in place of a price. Init runs the base
 * set-up, writes the labels, then asks VantorConfig which season card selling requires. That
 * season, or 0, decides whether the hint about a season is shown.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Keeps the place of a product that isn't for sale yet.</summary>
public sealed class ComingSoonProductHalfWidthView : ProductView
{
    [Authored]
    private Label comingSoonLabel = null!;

    [Authored]
    private Label comingSoonCompleteEpisodeLabel = null!;

    [Authored]
    private Label notAvailableLabel = null!;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        // Must come first, because it stores the services and productData that FindRequiredSeason
        // reads. It also writes the product's name, which the question mark then replaces.
        base.Init(productViewData, productData, services);
        var data = (ComingSoonProductHalfWidthViewData)productViewData;
        (comingSoonLabel.Text, notAvailableLabel.Text, productLabel!.Text) = (
            data.localizedComingSoonLabel,
            data.localizedNotAvailableLabel,
            data.localizedQuestionMarkLabel
        );

        var season = FindRequiredSeason();
        // A season of 0 hides the hint; 3 shows it with 3 in place of {0}.
        comingSoonCompleteEpisodeLabel.Object.IsActiveSelf = season >= 1;
        comingSoonCompleteEpisodeLabel.Text = data.localizedComingSoonRequiredEpisodeLabel.FormatLocalized(season);
    }

    /// <summary>
    /// Does nothing, so a change of availability neither rewrites a price nor enables the button,
    /// as the base version would.
    /// </summary>
    public override void UpdateProductAvailability(bool isAvailable) { }

    /// <summary>
    /// Looks up a season only for IncrementingProductData whose SellCards check passes; otherwise
    /// the result is 0.
    /// </summary>
    private int FindRequiredSeason() =>
        productData is IncrementingProductData
        && VantorConfig.IsFeatureEnabled(services.userData, services.dataManager, FeatureName.SellCards, true)
            ? VantorConfig.GetFeatureRequiredEpisode(services.userData, services.dataManager, FeatureName.SellCards)
            : 0;
}

[Authored]
public sealed class ComingSoonProductHalfWidthViewData : ProductViewData
{
    /// <summary>{0} is the season that has to be finished.</summary>
    public LocalizableString comingSoonRequiredEpisodeLocId = null!;

    [Authored("comingSoonLocId")]
    public LocalizableString localizedComingSoonLabel { get; private set; } = null!;

    public LocalizableString localizedComingSoonRequiredEpisodeLabel => comingSoonRequiredEpisodeLocId;

    [Authored("notAvailableLocId")]
    public LocalizableString localizedNotAvailableLabel { get; private set; } = null!;

    [Authored("questionMarkLocId")]
    public LocalizableString localizedQuestionMarkLabel { get; private set; } = null!;
}
