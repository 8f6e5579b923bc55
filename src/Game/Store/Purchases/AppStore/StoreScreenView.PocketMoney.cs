using System.Text.Json;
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
        row.Init(services);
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

    private ScreenServices? services;

    public void Init(ScreenServices services)
    {
        this.services = services;
        var store = Stage.Get<LocalAppStore>();
        lifetime.Follow(store, nameof(store.onPaid), Ask);
        Ask();
    }

    protected override void OnEnabled() => Ask();

    private void Ask()
    {
        if (services is not null && Object.IsActive)
            lifetime.Call(services.backendManager, LocalAppStore.PurseCall, new() { ["sku"] = "" }, Show, (_, _) => { });
    }

    private void Show(JsonElement reply)
    {
        if (!reply.TryRead(out Account? account) || account.eachDay == 0)
            return; // this server sells nothing for it

        line.IsActiveSelf = true;
        label.Text = Purse.FormatLocalized(account.left, account.eachDay);
    }

    private sealed record Account(int left, int eachDay);
}

[Authored]
public sealed class PurseViewData : ViewDataTemplate;
