using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What a scheme's slot shows: a locked scheme, one that can be bought, or a running one.</summary>
public interface ISchemeStateView : IView
{
    ILayerable layerableBG { get; }

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    string schemeId { get; }
}

/// <inheritdoc cref="ISchemeStateView"/>
public abstract class SchemeStateView : ViewTemplate, ISchemeStateView
{
    private static readonly LocalizableString MissingCard = new("Automation.card");

    [Authored]
    private LayerableComponentSet _layerableBG = new();

    public ILayerable layerableBG => _layerableBG;

    public string schemeId => business.businessData.id;

    protected VantorScheme business { get; private set; } = null!;

    protected SchemeViewData schemeViewData { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    protected void Keep(VantorScheme business, SchemeViewData schemeViewData, ScreenServices services) =>
        (this.business, this.schemeViewData, this.services) = (business, schemeViewData, services);

    protected SchemeView AddScene(Transform parent)
    {
        var scene = lifetime.AddView<SchemeView>(services.viewManager, schemeViewData, parent);
        scene.Init(business, services);
        return scene;
    }

    /// <summary>What keeps the player from a deal. Empty if nothing does.</summary>
    /// <param name="card">Is missing, or at too low a level. Null if only cash can be missing.</param>
    protected string DescribeMissing(
        UpgradeableCurrencyRequirement? card,
        Func<UpgradeableCurrencyRequirement, int> levelOf,
        string currencyId,
        double price
    ) =>
        card is null
            ? MissingCash.Describe(currencyId, price, services)
            : MissingCard.FormatLocalized(
                services.viewDataManager.OfCard(card.upgradeableCurrencyId).localizedName,
                levelOf(card) + 1
            );
}

public interface ISchemeStateViewData : IViewData;
