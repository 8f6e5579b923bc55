using Tessaro.Engine;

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
}

public interface ISchemeStateViewData : IViewData;
