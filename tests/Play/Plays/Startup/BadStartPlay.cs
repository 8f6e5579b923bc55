using Tessaro.Services.PlayerID;

namespace Vantor.Play;

public static class BadStartPlay
{
    /// <summary>A silent server is asked six times, and each time the game waits for it.</summary>
    private const float LongestWait = 90;

    private static readonly string[] CallsOfTheStart =
    [
        "getGameSettings",
        "loadUser",
        "getGlobalData",
        "getContentData",
        "saveUser",
        "getEpisodeData",
        "getPlotpointData",
    ];

    [Play("Each call of the start is refused, fails and stays silent in turn: a dialog says so, and its button leads on")]
    public static void BadStart(Player player)
    {
        Prepare(player);
        foreach (var call in CallsOfTheStart)
        {
            StartDespite(player, $"{call}-refused", server => server.Refuse(call, BackendResponseError.ServerMaintenance));
            StartDespite(player, $"{call}-failing", server => server.Fail(call));
            StartDespite(player, $"{call}-silent", server => server.Silence(call));
        }
    }

    [Play("Answers that the start can't use, and bundles that don't come, end in a dialog too")]
    public static void BadAnswers(Player player)
    {
        Prepare(player);
        StartDespite(player, "no-version", server =>
            server.Reply("getGameSettings", """{"success":1,"serverTime":1,"updateServerTime":false}""")
        );
        StartDespite(player, "no-json", server => server.Reply("loadUser", "<html>"));
        foreach (var (name, state) in new[] { ("no-state", ""), ("half-state", """{"isNew":{}}""") })
            StartDespite(player, name, server =>
                server.Reply(
                    "saveUser",
                    $$$"""{"success":1,"serverTime":1,"updateServerTime":false,"results":{"actionData":[{{{state}}}]}}"""
                )
            );
        StartDespite(player, "damaged-file", server => server.Reply("getGlobalData", "no content file"));
        StartDespite(player, "no-manifest", server => server.Fail("Remote/Remote"), downloadsAssets: true);
        StartDespite(player, "no-bundle", server => server.Fail("global/"), downloadsAssets: true);
    }

    [Play("A season that can't be loaded is asked for three more times; then one dialog starts the game again")]
    public static void LostSeason(Player player)
    {
        Prepare(player);
        player.Load(Saves.New);
        player.Server.Fail("getEpisodeData");
        player.Launch();
        for (var dialog = 0; dialog < 4; dialog++)
        {
            player.See<ErrorDialog>();
            player.Wait(0.5f);
            player.Shot("error");
            player.Escape();
            player.SeeNo<ErrorDialog>();
        }

        player.Server.Recover();
        player.WaitForGame();
        Assert.Equal(2, player.Server.CountOf("loadUser"));
    }

    [Play("A session that ends while the game loads begins anew by itself, but not for ever")]
    public static void EndedSession(Player player)
    {
        Prepare(player);
        player.ExpectError("app store failed");
        player.Load(Saves.AfterTutorial);
        player.Server.ExpectRefusal(""); // of whatever the game calls next
        player.Launch();
        player.WaitUntil(() => player.IsLoading, "title");
        player.Game.onProgress += EndSession;
        player.WaitUntil(() => player.IsInGame || player.Sees<EmbeddedErrorDialog>() || player.Sees<ErrorDialog>(), "game");
        Assert.Equal((true, 2), (player.IsInGame, player.Server.CountOf("loadUser")));

        player.Close();
        StartDespite(player, "always-refused", server => server.Refuse("saveUser", BackendResponseError.InvalidSessionKey));

        void EndSession(float progress)
        {
            if (progress != Loader.PROGRESS_USER_DATA_RETRIEVED)
                return;

            player.Game.onProgress -= EndSession;
            var signIn = new Dictionary<string, string> { ["platformId"] = PlayerID.GetPlayerID() };
            player.Server.Game.Answer("service/loadUser", signIn, player.Stage.Clock.UtcNow);
        }
    }

    [Play("A server that has no store, events or remote settings still leads into the game")]
    public static void BareServer(Player player)
    {
        Prepare(player);
        foreach (var error in new[] { "KEY_EVENT_DATA missing", "RemoteConfig# Fetch Data", "app store failed" })
            player.ExpectError(error);
        player.Load(Saves.Season3);
        foreach (var call in new[] { "appstore/open", "getEvents", "getRemoteConfig" })
            player.Server.Reply(call, """{"success":1,"serverTime":1,"updateServerTime":false}""");
        player.Launch();
        player.WaitForGame();
        player.CloseGreetings();
        player.Tap("storeButton");
        player.See<StoreScreenView>();
        player.Shot("store");
    }

    private static void Prepare(Player player)
    {
        player.Patience = LongestWait;
        foreach (
            var error in new[]
            {
                "Could not ",
                "didn't take a batch",
                "AssetManager failed",
                "OnlineAssetSource",
                "Update Progress Timestamps",
            }
        )
            player.ExpectError(error);
        player.Launching += _ => TOSConsentHelper.ConsentToPolicyVersion(-1);
    }

    private static void StartDespite(Player player, string name, Action<PlayServer> trouble, bool downloadsAssets = false)
    {
        player.Load(Saves.New);
        trouble(player.Server);
        player.Launch(downloadsAssets);
        WaitForError(player, name);
        player.Wait(0.5f);
        player.Shot(name);

        player.Server.Recover();
        player.Escape();
        player.WaitUntil(() => player.IsInGame || player.Sees<EmbeddedDownloadDialog>(), $"game after {name}");
        if (!player.IsInGame)
            player.Tap("confirmButton");
        player.WaitForGame();
        player.Close();
    }

    private static void WaitForError(Player player, string name)
    {
        for (var second = 0; !player.Sees<EmbeddedErrorDialog>() && !player.Sees<ErrorDialog>(); second++)
        {
            if (second > LongestWait || player.IsInGame)
                throw new PlayFailedException($"No dialog tells the player of {name}.");

            player.LetPass(TimeSpan.FromSeconds(1));
        }
    }
}
