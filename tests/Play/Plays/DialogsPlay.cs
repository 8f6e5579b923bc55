using System.Numerics;

namespace Vantor.Play;

public static class DialogsPlay
{
    [Play("Every kind of dialog, tooltip and blocker, one after the other and above each other")]
    public static void Dialogs(Player player)
    {
        var scene = new DialogsScene(player.Stage);
        var shared = scene.ViewData.Get<SharedViewData>();

        scene.ShowError(BackendResponseError.ConnectionLoss);
        player.Wait(0.4f);
        player.Shot("error");
        player.Tap("button");
        player.SeeNo("The Line Is Dead");

        scene.ShowMessage("Somebody's Safe", "We found it. Then we found the door to it.");
        player.Wait(0.4f);
        player.Shot("message");
        scene.PressBack();
        player.SeeNo("Somebody's Safe");

        scene.ShowServiceError();
        player.Wait(0.4f);
        player.Shot("service");
        player.Tap("continueButton");

        scene.ShowQuestion("Sell the Moon?", "Pirra says it is hers. She has a letter, in her own handwriting, from the moon.", "No", "Both halves");
        player.Wait(0.4f);
        player.Shot("question");
        player.Wait(0.4f);

        var loading = scene.ShowLoading();
        player.Wait(0.4f);
        player.Shot("loading");
        scene.Close(loading);
        player.Wait(0.4f);
        var spinner = scene.ShowSpinner("Counting the money, twice");
        player.Wait(0.4f);
        player.Shot("spinner");
        scene.Layers.Remove(spinner.layerableElements);
        scene.Views.Remove(spinner);

        scene.ShowTooltip(scene.Mark("left", new Vector2(-320, 0)), PositionAlignment.VERTICAL, "It is always the same bottle.");
        scene.ShowTooltip(scene.Mark("middle", new Vector2(0, 300)), PositionAlignment.ANY, shared.localizedComingSoon);
        scene.ShowTooltip(scene.Mark("right", new Vector2(320, -300)), PositionAlignment.HORIZONTAL, "Guests pay once for the gong and twice to make it stop.");
        player.Wait(0.4f);
        player.Shot("tooltips");
    }
}
