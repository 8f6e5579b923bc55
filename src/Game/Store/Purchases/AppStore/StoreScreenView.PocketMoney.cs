using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The store's line about the player's pocket money, below what it buys.</summary>
public sealed partial class StoreScreenView
{
    private void AddPurse()
    {
        var row = lifetime.AddView<PurseView, PurseViewData>(services, layoutGroup.Transform);
        lifetime.Layer(services.layerManager, row, productElementsLayer, productTextLayer);
        row.Init();
    }
}

/// <summary>Asks the server each time it comes into sight, since that fills the purse day by day.</summary>
public sealed class PurseView : ViewTemplate
{
    private static readonly LocalizableString Purse = new("Store.purse");

    [Authored]
    private Label label = null!;

    [Authored]
    private SceneObject line = null!;

    private LocalAppStore? store;

    public void Init()
    {
        store = Stage.Get<LocalAppStore>();
        lifetime.Follow(store, nameof(store.onPurseSeen), Show);
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        if (Object.IsActive)
            store?.LookIntoPurse();
    }

    private void Show()
    {
        if (store!.purse is not { eachDay: > 0 } purse)
            return; // this server sells nothing for it

        line.IsActiveSelf = true;
        label.Text = Purse.FormatLocalized(purse.left, purse.eachDay);
    }
}

[Authored]
public sealed class PurseViewData : ViewDataTemplate;
