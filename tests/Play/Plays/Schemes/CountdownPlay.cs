using System.Globalization;
using Tessaro.Engine;

namespace Vantor.Play;

public static class CountdownPlay
{
    [Play("A slow autopilot pays when its countdown says, also after a restart, a kill, the welcome's video and the fair")]
    public static void Countdown(Player player)
    {
        player.Start(Saves.BeforeThirdFire);
        player.Resize(1920, 1080); // shows all schemes
        var due = WaitForPayment();
        player.CloseAndRestart(TimeSpan.FromSeconds(40));
        CheckCountdown();
        player.CloseAndRestart(TimeSpan.FromMinutes(2));
        player.WatchCommercial(button: "collectButtonMult");
        player.Tap("collectButtonFinal");
        player.SeeNo<WelcomeBackDialogBase>();
        CheckCountdown();
        player.Wait(20);
        player.KillAndRestart(TimeSpan.FromMinutes(5));
        player.CloseGreetings();
        CheckCountdown();

        player.MinimiseUntil(Fair.NextStart(player.Server, player.Stage.Clock.UtcNow).AddMinutes(1));
        CheckCountdown();
        player.EnterFair();
        player.Wait(30);
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        CheckCountdown();
        var late = (WaitForPayment() - due).TotalSeconds % Slowest().speed;
        Assert.InRange(Math.Min(late, Slowest().speed - late), 0, 2);

        IBusiness Slowest() =>
            player.Season.businesses.Where(scheme => scheme.businessSavedData.isAutomated).MaxBy(scheme => scheme.speed)!;

        DateTime WaitForPayment()
        {
            var (scheme, isPaid) = (Slowest(), false);
            scheme.onCollect += (_, _) => isPaid = true;
            while (!isPaid)
                player.LetPass(TimeSpan.FromSeconds(0.5));
            return player.Services.timerService.now;
        }

        void CheckCountdown()
        {
            player.Wait(0.5f);
            var scheme = Slowest();
            var view = player.Services.screenController.GetScheme(scheme.businessData.id).Object;
            var text = view.GetBelow<Label>(includeInactive: true).First(label => label.Object.Name == "payoutCountdown").Text;
            var left = (due - player.Services.timerService.now).TotalSeconds % scheme.speed + scheme.speed;
            var shown = TimeSpan.ParseExact(text, @"mm\m\ ss\s", CultureInfo.InvariantCulture).TotalSeconds;
            Assert.InRange(shown, left % scheme.speed - 2, left % scheme.speed + 2);
        }
    }
}
