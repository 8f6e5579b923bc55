using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

public static class DialogsPlay
{
    private static readonly Vector2 Beside = new(0, 550);

    [Play("Every kind of dialog, tooltip and blocker, one after the other and above each other")]
    public static void Dialogs(Player player)
    {
        var scene = new DialogsScene(player.Stage);

        scene.ShowError(BackendResponseError.ConnectionLoss);
        player.Tap("button");
        player.SeeNo("The Line Is Dead");

        scene.ShowMessage("Somebody's Safe", "We found it. Then we found the door to it.");
        player.See("We found it");
        scene.PressBack();
        player.SeeNo("Somebody's Safe");

        scene.ShowServiceError();
        player.Tap("continueButton");
        player.SeeNo("No Answer");

        scene.ShowQuestion();
        player.Tap("button"); // waits for an answer
        player.SeeNo("Ask Pirra");
        var loading = scene.ShowLoading();
        player.Wait(0.5f);
        player.Shot("question-and-loading");
        scene.Close(loading);
        player.Tap("xButton");
        player.SeeNo("Sell the Moon?");

        foreach (var answer in new[] { "buttonLeft", "buttonRight" })
        {
            scene.ShowQuestion();
            player.Tap(answer);
            player.SeeNo("Sell the Moon?");
        }

        scene.ShowQuestion();
        player.Wait(0.5f);
        player.Tap("DialogUnderlayView/image", Beside);
        player.SeeNo("Sell the Moon?");

        scene.ShowTooltips();
        player.Wait(0.5f);
        player.Shot("tooltips");
        foreach (var text in scene.Shown.SelectMany(tooltip => tooltip.gameObject.GetBelow<Label>()))
            Assert.InRange(text.Transform.Size.X - text.RenderedWidth, 0, 30); // no bubble is much wider than its text
        player.TapAt(0.5f, 0.95f);
        player.SeeNo("It is always the same bottle.");

        scene.ShowSpinner();
        player.Wait(0.2f);
        player.Shot("spinner");
    }

    [Play("Dialogs in windows of every shape: all of them is on the screen, and all texts fit")]
    public static void DialogShapes(Player player)
    {
        var scene = new DialogsScene(player.Stage);
        Check(() => scene.ShowMessage("Somebody's Safe", "We found it. Then we found the door to it."));
        Check(scene.ShowServiceError);
        Check(scene.ShowQuestion);
        Check(() => scene.ShowLoading());
        foreach (var code in Enum.GetValues<BackendResponseError>().Where(code => code is not BackendResponseError.None))
            Check(() => scene.ShowError(code));

        void Check(Action show)
        {
            show();
            player.CheckShapes((scene.Dialogs.topDialog ?? scene.Dialogs.topFreeFloating!).gameObject);
            scene.Dialogs.RemoveAllDialogs(warnOnRemoval: false);
        }
    }

    [Play("Views come and go a thousand times and take everything with them")]
    public static void ComeAndGo(Player player)
    {
        const int Times = 1000;
        var scene = new DialogsScene(player.Stage);
        Action[] shows =
        [
            () => scene.ShowError(BackendResponseError.ConnectionLoss),
            () => scene.ShowMessage("Somebody's Safe", "We found it."),
            scene.ShowServiceError,
            scene.ShowQuestion,
            () => scene.ShowLoading(),
            scene.ShowTooltips,
        ];
        var seen = new List<WeakReference>();
        foreach (var show in shows)
            ShowAndRemove(show); // first fill the caches, which are meant to stay

        var (objects, layerables, views) = (Count(player.Stage.Root), scene.Layers.GetStateInfo(), scene.Views.GetStateInfo());
        foreach (var show in shows)
        {
            for (var i = 0; i < Times; i++)
                ShowAndRemove(show);
        }

        player.Wait(0.1f);
        GC.Collect();
        if (Count(player.Stage.Root) != objects)
            throw new PlayFailedException($"There were {objects} objects, now there are {Count(player.Stage.Root)}.");
        if (scene.Layers.GetStateInfo() != layerables || scene.Views.GetStateInfo() != views)
            throw new PlayFailedException("The managers still hold views that are gone.");
        if (seen.Count(view => view.IsAlive) is > 0 and var left)
            throw new PlayFailedException($"Of {seen.Count} views that are gone, {left} still take memory.");

        void ShowAndRemove(Action show)
        {
            show();
            seen.AddRange(scene.Shown.Select(view => new WeakReference(view)));
            scene.Dialogs.RemoveAllDialogs(warnOnRemoval: false);
            scene.Tooltips.RemoveAllTooltips(warnOnRemoval: false);
            player.Stage.Step(1 / 60.0);
        }
    }

    private static int Count(SceneObject root) => 1 + root.Children.Sum(Count);
}
