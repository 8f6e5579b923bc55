using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Each of these long plays has a class of its own, so that they run side by side.</summary>
public static class TutorialInterruptedPlay
{
    [Play("At every step of the tutorial the player clicks everywhere else, presses Escape, resizes, and is away for an hour")]
    public static void TutorialInterrupted(Player player) => Interruptions.PlayThrough(player, () =>
        {
            var arrow = player.Stage.Root.GetBelow<FtueArrowView>().FirstOrDefault();
            if (arrow is not null)
                TapEverywhereBut(player, arrow.target);
            player.Escape();
            foreach (var (width, height) in Player.WindowShapes.Reverse())
            {
                player.Resize(width, height);
                player.Wait(0.7f);
                player.Shot($"{width}x{height}");
                if (arrow is not null)
                    SeeArrowAndTarget(player, arrow);
            }
            player.Minimise(TimeSpan.FromHours(1));
            Assert.True(arrow is null or { IsAlive: true }, "The step was left without its click.");
        });

    private static void SeeArrowAndTarget(Player player, FtueArrowView arrow)
    {
        ShapeCheck.Run(arrow.Object);
        Assert.True(
            ShapeCheck.WindowOf(player.Stage).Contains(arrow.target.WorldBounds.Centre),
            "The target has left the window."
        );
        Assert.DoesNotContain(player.Stage.Root.GetBelow<VantorSpeechBubble>(), bubble =>
            bubble.Transform.WorldBounds.Overlaps(arrow.target.WorldBounds)
        );
    }

    private static void TapEverywhereBut(Player player, Transform target)
    {
        var screen = player.Stage.Get<Screen>();
        for (var x = 0.1f; x < 1; x += 0.2f)
        for (var y = 0.04f; y < 1; y += 0.13f)
            if (!target.Contains(screen.Camera.ToWorld(screen.Size * new Vector2(x, y))))
                player.TapAt(x, y);
    }
}

public static class TutorialClosedPlay
{
    [Play("At every step of the tutorial the game is closed in order and started again")]
    public static void TutorialInterruptedClosed(Player player) =>
        Interruptions.PlayThrough(player, () => player.CloseAndRestart());
}

public static class TutorialKilledPlay
{
    [Play("At every step of the tutorial the game is killed and started again")]
    public static void TutorialInterruptedKilled(Player player) =>
        Interruptions.PlayThrough(player, () => player.KillAndRestart());
}

public static class DraggedWindowPlay
{
    [Play("A lesson scrolls to its button also while the player drags the window's edge")]
    public static void LessonsInDraggedWindow(Player player)
    {
        const int Steps = 40;
        string[] lessons =
        [
            """
                <FtueScrollToScheme schemeId="VantorScheme1"/>
                <FtueShowArrowOnSchemeAction schemeId="VantorScheme1" targetElementName="buyProgressButton"/>
                """,
            """
                <FtueScrollToCard cardId="Currency331" requireSwitchingScreenManually="false"/>
                <FtueShowArrowOnCardScreenCardAction currencyId="Currency331"/>
                """,
            """
                <FtueScrollToStoreProduct productId="Product21"/>
                <FtueShowArrowOnStoreProductBuyButtonAction productId="Product21"/>
                """,
        ];
        player.Start(Saves.Rich);
        foreach (var lesson in lessons)
        foreach (var (from, to) in new[] { (new Vector2(506, 1200), new Vector2(506, 700)), (Player.WideWindow, new(700, 1080)) })
        {
            player.Resize((int)from.X, (int)from.Y);
            player.Services.screenController.ShowScreen(ScreenId.Scheme);
            player.Wait(0.5f);
            player.TurnWheel(-30);
            player.Teach(lesson + "<FtueTapScreenAction/>");
            player.Wait(0.1f);
            for (var step = 1; step <= Steps; step++)
            {
                var size = Vector2.Lerp(from, to, step / (float)Steps);
                player.Resize((int)size.X, (int)size.Y);
            }

            player.Wait(0.1f); // a quick click there would meet the bar below the list
            player.Shot($"{to.X}");
            var target = player.ArrowTarget()!;
            Assert.True(target.GetAbove<CustomScroller>()!.Transform.WorldBounds.Contains(target.Transform.WorldBounds.Centre));
            player.TapAt(0.5f, 0.5f);
            player.SeeNothingLeftOfTutorial();
        }
    }
}
