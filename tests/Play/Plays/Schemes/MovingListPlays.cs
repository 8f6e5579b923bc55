using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The alley scrolls by itself while somebody clicks on customers, two or three times a second.</summary>
public static class MovingListPlays
{
    [Play(
        "A row of clicks buys nothing at a scheme that the alley has brought under the hand by itself. After a pause, or when the player has scrolled, it does"
    )]
    public static void RowWhileAlleyMoves(Player player)
    {
        player.Start(Saves.EightSchemes);
        var alley = player.Services.screenController;
        var schemes = player.Season.businesses;
        player.SetAmount(CurrencyIds.Cash, 1e60);
        foreach (var pause in new[] { 0.2f, 0.35f, 0.5f })
        {
            Show(schemes[1]);
            player.Wait(2);
            var place = player.PlaceOf(ButtonOf(player, schemes[1]));
            Assert.True(Buys(schemes[1]));
            var bought = Customers();
            Show(schemes[5]);
            for (var clicks = 0; clicks < 3 / pause; clicks++)
                Assert.False(Buys(schemes[5]));
            Assert.Equal(bought, Customers());
            player.Wait(0.5f);
            Assert.True(Buys(schemes[5]));

            player.TurnWheel(3);
            player.Wait(0.1f);
            Assert.True(Buys(schemes[4]));

            player.Wait(1);
            Assert.True(Buys(schemes[4]));
            Drag(player, place, player.PlaceOf(ButtonOf(player, schemes[4])) - player.PlaceOf(ButtonOf(player, schemes[3])));
            Assert.True(Buys(schemes[3]));

            bool Buys(IBusiness scheme)
            {
                var customers = scheme.businessSavedData.progression;
                player.TapAt(place.X, place.Y);
                player.Wait(pause);
                return scheme.businessSavedData.progression > customers;
            }
        }

        int Customers() => schemes.Sum(scheme => scheme.businessSavedData.progression);

        void Show(IBusiness scheme) =>
            alley.ScrollToScheme(
                scheme.businessData.id,
                switchToHomeScreen: false,
                AutoScrollParameters.Locking(AutoScrollAlignment.TargetAlongMaximum),
                onComplete: null
            );
    }

    [Play("The lesson about the second scheme comes while a beginner clicks on the first one's customers, and costs nothing")]
    public static void RowDuringLesson(Player player)
    {
        player.ReadsStory = true;
        foreach (var (width, height) in new[] { (720, 1280), (960, 1280) }) // the low window has to scroll
        {
            player.Resize(width, height);
            player.Start(Saves.New);
            new Beginner(player).PlayUntil(() => player.HasSeen("Episode1Seq103"), "the autopilot");
            player.CloseGreetings();
            player.Wait(5);
            var second = player.Season.businesses[1];
            var place = player.PlaceOf(ButtonOf(player, player.Season.businesses[0]));
            player.SetAmount(CurrencyIds.Cash, 7 * second.costToBuy);
            for (var clicks = 0; clicks < 12; clicks++)
            {
                player.TapAt(place.X, place.Y);
                player.Wait(0.5f);
            }

            player.Shot($"lesson-{width}");
            Assert.Equal("button", player.AskedButton());
            Assert.False(second.businessSavedData.isPurchased);
            player.SeeStoryThrough();
            Assert.Equal(1, second.businessSavedData.progression);
        }
    }

    /// <summary>Holds the list for a moment before letting go, so that it stays where it is.</summary>
    private static void Drag(Player player, Vector2 from, Vector2 way)
    {
        var (input, size) = (player.Stage.Get<Input>(), player.Stage.Get<Screen>().Size);
        var start = from + new Vector2(0, 0.02f); // a drag begins some pixels away from the press
        input.Press(from * size);
        foreach (var place in new[] { start, start + way })
        {
            input.Move(place * size);
            player.Wait(0.12f);
        }

        input.Release((start + way) * size);
        player.Wait(0.05f);
    }

    private static SceneObject ButtonOf(Player player, IBusiness scheme) =>
        player.Services.screenController.GetScheme(scheme.businessData.id).Object.ButtonNamed("buyProgressButton");
}
