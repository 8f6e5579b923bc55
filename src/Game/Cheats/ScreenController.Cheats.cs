namespace Vantor;

/// <summary>What the cheats need of the screens.</summary>
public sealed partial class ScreenController
{
    /// <summary>Null between two seasons.</summary>
    public NotificationHubView? notificationHub => schemeScreen?.notificationHub;

    public void AddCheatScreen(Loader loader)
    {
        var cheats = contentLifetime.AddView<CheatScreen>(services);
        var layer = LayerNames.Find(LayerNames.Sheets);
        contentLifetime.Layer(services.layerManager, new LayerableGroup([cheats.layerableElements, cheats.layerableText]), layer);
        cheats.Initialize(loader);
        BlockBackKeyWhile(() => cheats.isOpen);
    }
}
