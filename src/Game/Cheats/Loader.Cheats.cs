namespace Vantor;

/// <summary>Puts the cheat screen above a game that was started with the debug setting.</summary>
public sealed partial class Loader
{
    private void EnterCheats()
    {
        if (!context.AllowsCheats)
            return;

        var cheats = lifetime.AddView<CheatScreen>(Screens);
        var layer = LayerNames.Find(LayerNames.Sheets);
        lifetime.Layer(Screens.layerManager, new LayerableGroup([cheats.layerableElements, cheats.layerableText]), layer);
        cheats.Initialize(this);
        Screens.screenController.BlockBackKeyWhile(() => cheats.isOpen);
    }
}
