using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>What a player does around the fair.</summary>
internal static class FairTaps
{
    private const int MostSecondsToWait = 40;

    public static EventRound FairRound(this Player player) => Fair.RoundAt(player.Server, player.Stage.Clock.UtcNow);

    public static MilestoneTrack Track(this Player player) => player.Game.Logic.content!.vantorEvent!.milestoneTrack;

    public static void GoToAnnouncement(this Player player) =>
        player.MinimiseUntil(Fair.NextStart(player.Server, player.Stage.Clock.UtcNow.AddHours(2)).AddHours(-1));

    public static void MinimiseUntil(this Player player, DateTime time)
    {
        player.Minimise(time - player.Stage.Clock.UtcNow);
        player.CloseGreetings();
    }

    /// <summary>Closes the welcome dialogs after an absence.</summary>
    public static void CloseGreetings(this Player player)
    {
        player.Wait(2);
        for (var tries = 0; tries < 5 && player.Services.dialogManager.activeDialogCount > 0; tries++)
        {
            player.Escape();
            player.Wait(1);
        }
    }

    public static void EnterFair(this Player player)
    {
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.WaitForFair();
    }

    public static void WaitForFair(this Player player) => player.WaitForContent(Fair.ContentId);

    public static void WaitForAlley(this Player player) => player.WaitForContent(VantorLoadUtility.MAIN_GAME_CONTENT_ID);

    /// <summary>Closes whatever is open, until the fair's end leads back.</summary>
    public static void EscapeToAlley(this Player player)
    {
        for (var presses = 0; presses < 20 && player.IsInGame && player.Services.userData.contentId == Fair.ContentId; presses++)
        {
            player.Escape();
            player.Wait(1);
        }

        player.WaitForAlley();
    }

    /// <summary>Each amount is one gain.</summary>
    public static void WinTickets(this Player player, params double[] gains)
    {
        foreach (var gain in gains)
            GiftAction.Give(player.Server, player.Services.game, Fair.Tickets, gain);
    }

    /// <summary>Waits until the celebrations are over and the bar shows this text.</summary>
    public static void WaitForBar(this Player player, string text) =>
        player.WaitLongFor(() => player.Sees(text) && player.CanTap("homeButton"), text);

    public static void OpenPrizes(this Player player)
    {
        var bubble = player.See<EventRewardsNotificationView>();
        player.WaitLongFor(() => bubble.IsRewardReady, "the end of the settling");
        player.Tap("prizesBubble");
        player.WaitUntil(() => player.Services.dialogManager.activeDialogCount > 0, "a dialog");
        if (!player.Sees<VantorCollectEventRewardsDialog>())
            player.Tap("continueButton"); // the final standings come first
        player.WaitUntil(() => player.CanTap("collectPrizesButton"), "the prizes");
    }

    public static void CollectPrizes(this Player player)
    {
        player.Tap("collectPrizesButton");
        player.SeeNo<VantorCollectEventRewardsDialog>();
        player.Wait(2);
        player.SeeCardsThrough();
    }

    /// <summary>Reads the scene that is due to its end. No dialog may lie over it.</summary>
    public static void ReadFairScene(this Player player)
    {
        player.WaitLongFor(player.Sees<VantorPlotpoint>, "a scene");
        for (var taps = 0; taps < 60 && player.Sees<VantorPlotpoint>(); taps++)
        {
            Assert.Equal(0, player.Services.dialogManager.activeDialogCount);
            player.TapAt(0.5f, 0.5f);
            player.Wait(0.4f);
        }
    }

    /// <summary>Null in silence.</summary>
    public static string? Music(this Player player) =>
        player.Stage.Get<SoundPlayer>().Music is { IsPlaying: true } music ? music.Clip.Name : null;

    public static void CheckDialog<T>(this Player player, string shot)
        where T : Component
    {
        player.See<T>();
        player.Wait(1);
        player.Shot(shot);
        player.CheckShapes<T>();
    }

    private static void WaitForContent(this Player player, string contentId)
    {
        player.WaitLongFor(() => player.IsInGame && player.Services.userData.contentId == contentId, contentId);
        player.CloseGreetings();
    }

    public static void WaitLongFor(this Player player, Func<bool> isThere, string what)
    {
        for (var waited = 0f; waited < MostSecondsToWait && !isThere(); waited += 0.1f)
            player.Wait(0.1f);
        player.WaitUntil(isThere, what);
    }
}
