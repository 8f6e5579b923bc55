using Tessaro.Engine;

namespace Vantor.Play;

public static class UnwatchedPlay
{
    private static readonly string[] Buttons =
    [
        "storeButton",
        "gangCardsButton",
        "schemeCardsButton",
        "settingsButton",
        "adButton",
        "ascendButton",
        "fairBubble",
        "offerBubble",
    ];

    [Play("While nobody touches the mouse, only machines, bars and numbers move on any screen; then everything does again")]
    public static void Unwatched(Player player)
    {
        player.Start(Saves.Season3);
        player.KeepOnlyOffer(OfferTaps.Toast);
        Assert.Contains(Movers(player), mover => !ShowsWork(mover));

        CheckRest(player);
        Assert.Contains(Movers(player), ShowsWork);
        foreach (var button in Buttons)
        {
            player.Tap(button);
            CheckRest(player);
            player.ReturnToSchemes();
        }

        player.Minimise(TimeSpan.FromHours(5));
        player.See<WelcomeBackDialog>();
        CheckRest(player);
        player.ReturnToSchemes();

        player.Stage.IsCalm = false;
        player.Wait(1);
        Assert.Contains(Movers(player), mover => !ShowsWork(mover));
    }

    private static void CheckRest(Player player)
    {
        player.Stage.IsCalm = true;
        player.LetPass(TimeSpan.FromSeconds(30)); // the longest round of an ornament
        Assert.Empty(Movers(player).Where(mover => !ShowsWork(mover)).Select(mover => mover.Object.Path));
    }

    private static bool ShowsWork(Graphic mover) =>
        mover is Label
        || mover.Object.GetAbove<ProgressBar>() is not null
        || (
            mover is Skeleton && mover.Object.GetAbove<SchemeView>() is not null && mover.Object.GetAbove<CharacterView>() is null
        );

    /// <summary>What has changed its place, pose or looks within a moment.</summary>
    private static List<Graphic> Movers(Player player)
    {
        var before = player.Stage.Root.GetBelow<Graphic>().Where(ShapeCheck.IsDrawn).ToDictionary(one => one, Look);
        player.Wait(0.7f);
        return [.. before.Keys.Where(one => one.IsAlive && !before[one].Equals(Look(one)))];
    }

    private static object Look(Graphic graphic) =>
        (
            graphic.Transform.World,
            graphic.Transform.Rect,
            graphic.Colour,
            (graphic as Sprite)?.Picture,
            PoseOf(graphic as Skeleton)
        );

    private static object PoseOf(Skeleton? figure) =>
        (figure?.GetTrack(0)?.ClipTime, figure?.GetTrack(1)?.ClipTime, figure?.GetTrack(2)?.ClipTime);
}
