/*
 * Plays through restarts, long outages and bad connections and checks that nothing bought is lost.
 * Restart compares the saved state of game and server on both sides of a shutdown, and
 * HourWithoutServer holds back an hour of actions and then sends them. The two plays about a lost
 * server share LoseServer and differ only in what they do between the purchase and the wait.
 * BadConnection feeds one long-running game first with troubles it must survive, then with those
 * that must end it.
 */
using System.Net;
using Vantor.Server;

namespace Vantor.Play;

public static class OnlinePlays
{
    [Play("Plays, closes everything, starts again: all is as it was, for the player and for the server")]
    public static void Restart(Player player)
    {
        using var server = new OwnServer(player.Stage);
        player.CheckReplies();
        var game = new LongGame(player.Stage, server.Connect());
        for (var visit = 1; visit <= 3; visit++)
        {
            game.Play(game.Time + TimeSpan.FromMinutes(2));
            // Taken while the game is still open, as the yardstick for both the server's stored
            // state and the game that is loaded next.
            var left = SavedStates.Of(game.Session);
            game.Close();
            server.End();
            SavedStates.RequireSame(left, server.ReadState(), "After the restart the server");

            server.Start();
            game = new LongGame(player.Stage, server.Connect());
            SavedStates.RequireSame(left, SavedStates.Of(game.Session), "After the restart the game");
        }

        game.Dispose();
    }

    [Play("An hour of play without the server arrives whole, in one batch, although the player bought something every second")]
    public static void HourWithoutServer(Player player)
    {
        player.CheckReplies();
        using var game = LongGame.Start(player, Saves.EightSchemes);
        var (actions, schemes) = (game.Session.Services.actionManager, game.Session.Episode!.businesses);
        // So much cash that no purchase in the coming hour can fail for want of money.
        game.Receive(CurrencyIds.Cash, 1e60);
        actions.StopProcessing();
        for (var second = 0; second < 3600; second++)
        {
            game.Pass(TimeSpan.FromSeconds(1));
            // Goes round the schemes in turn: with eight of them, each gets 3600 / 8 = 450
            // purchases.
            schemes[second % schemes.Length].IncrementProgression(1);
        }

        var (left, length) = (Customers(), 0);
        // Has to be attached before processing resumes, or the batch could leave unmeasured.
        // Lengths are added up, so the limits below hold for everything sent.
        actions.onQueueSent += sent => length += LengthOnTheWay(ActionRequestPayload.Write(sent));
        actions.ResumeProcessing();
        game.LeaveFor(TimeSpan.Zero);
        Assert.Equal(left, Customers());
        // The lower limit of 8,388,608 characters proves that the batch was really big; the upper
        // one keeps a third of the server's largest call in reserve.
        Assert.InRange(length, 8 << 20, new ServerSettings().LargestCall * 2 / 3);

        string Customers() =>
            string.Join(' ', game.Session.Episode!.businesses.Select(scheme => scheme.businessSavedData.progression));

        // The text is encoded twice, which makes it grow a lot: a quotation mark becomes %22 and
        // then %2522, five characters instead of one.
        static int LengthOnTheWay(string text) => Uri.EscapeDataString(WebUtility.UrlEncode(text)).Length;
    }

    [Play("The server is away for longer than the game waits: what was bought meanwhile is kept")]
    public static void LostServer(Player player) => LoseServer(player, () => { });

    [Play("The same while a scene plays, which holds back what the player does in it, but not what was bought before")]
    public static void LostServerInScene(Player player) => LoseServer(player, () =>
        {
            // The purchase has to be sent off before the scene starts, because the queue stands
            // still during the scene.
            player.Services.actionManager.ForceProcessQueue(null);
            player.Services.screenController.Cheat_TriggerPlotpointId("Episode8Seq002");
            player.WaitUntil(() => !player.Services.actionManager.canProcessQueue, "scene");
        });

    private static void LoseServer(Player player, Action continuePlay)
    {
        player.ExpectError("didn't take a batch");
        player.Start(Saves.Season8);
        player.SetAmount(CurrencyIds.Cash, 1e6);
        // Comes before the tap, so that the purchase can't reach the server until Recover is
        // called.
        player.Server.Fail("saveUser");
        player.Tap("animation/button");
        continuePlay();
        player.LetPass(TimeSpan.FromMinutes(1));
        player.See("can't be reached");

        player.Escape(); // starts again, but the server is still away
        player.SeeNo("can't be reached");
        player.LetPass(TimeSpan.FromHours(1));
        player.See("can't be reached");
        player.Shot("still-away");

        player.Server.Recover();
        player.Escape(); // starts again
        player.WaitUntil(() => !player.IsInGame, "title");
        player.WaitForGame();
        // The purchase was made before two failed spells and two restarts, so it can only be here
        // if the game kept it by itself.
        Assert.True(player.Season.businesses[0].businessSavedData.isPurchased);
    }

    [Play("A bad connection: what can be repaired isn't noticed, and what can't costs nothing that was saved")]
    public static void BadConnection(Player player)
    {
        const string Busy = """{"status":"pending"}""";
        const string Call = FaultyConnectionGame.Call;
        player.ExpectError("didn't take a batch");
        player.ExpectError("has to start again");
        using var game = new FaultyConnectionGame(player);

        // Each trouble has a limited number of times, since PlayThrough also fails if the server
        // still has some left after its 30 seconds.
        foreach (
            var trouble in new Action<PlayServer>[]
            {
                server => server.Fail(Call, times: 1),
                server => server.LoseReply(Call, times: 1),
                server => server.LoseReply(Call, times: 1).Fail(Call, times: 1).LoseReply(Call, times: 1),
                server => server.Delay(Call, seconds: 3, times: 1),
                server => server.Delay(Call, seconds: 12, times: 1),
                server => server.Delay(Call, seconds: 12, times: 2),
                server => server.Reply(Call, Busy, times: 2),
                server => server.Delay(Call, seconds: 12, times: 1).Reply(Call, Busy, times: 1).Fail(Call, times: 1),
            }
        )
            game.PlayThrough(trouble);

        // Without a number of times the trouble lasts until FailBy calls Recover, so no retry can
        // get past it. FailBy then opens a new game, whose balances the ledger compares with what
        // the server had got.
        game.FailBy(server => server.Fail(Call), BackendResponseError.NetworkError);
        game.FailBy(server => server.LoseReply(Call), BackendResponseError.NetworkError);
        game.FailBy(server => server.Delay(Call, seconds: 90), BackendResponseError.NetworkTimeout);
        // Keeps only errors whose text reads back as the same error. Any other would reach the
        // game under a different name, and FailBy would wait for a message that can't come.
        foreach (
            var error in Enum.GetValues<BackendResponseError>()
                .Where(error => BackendErrorTexts.Read(BackendErrorTexts.TextOf(error)) == error)
        )
            game.FailBy(server => server.Refuse(Call, error), error);
    }
}
