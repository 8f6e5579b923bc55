using System.Net;
using System.Net.Http;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Terms, downloads and remote configuration in the real start.</summary>
public static class TitlePlays
{
    private const string Bundle = "Remote/global/prefabs";

    [Play("The warning about a download that stands still comes back after it was confirmed")]
    public static void RepeatedStall(Player player)
    {
        player.Load(Saves.New);
        player.Launch(downloadsAssets: true);
        player.Tap("agreeButton");
        player.See("One More Delivery");
        player.CheckShapes<EmbeddedDownloadDialog>();
        player.Shot("prompt");

        player.Server.Delay(Bundle, seconds: 14);
        player.Tap("confirmButton");
        player.Patience = 7;
        player.See("The Line Is Dead");
        player.Tap("confirmButton");
        player.SeeNo("The Line Is Dead");
        player.Shot("progress");
        player.See("The Line Is Dead");
        player.Wait(0.4f);
        player.Shot("stall");

        player.WaitForGame();
        player.SeeNo("The Line Is Dead");
    }

    [Play("A download that never ends becomes a fatal error, whose button starts the game")]
    public static void DeadDownload(Player player)
    {
        player.ExpectError("failed to download assets");
        player.Load(Saves.New);
        player.Launch(downloadsAssets: true);
        player.Tap("agreeButton");
        player.See("One More Delivery");
        player.Server.Silence(Bundle);
        player.Tap("confirmButton");

        player.Patience = 40;
        player.See("No Answer");
        player.SeeNo("The Line Is Dead");
        player.Server.Recover();
        player.Tap("confirmButton");
        player.See("One More Delivery");
        player.Tap("confirmButton");
        player.WaitForGame();
    }

    [Play("The links of the terms lead to pages, and changed terms are asked for once, in the game")]
    public static void ChangedTerms(Player player)
    {
        player.Load(Saves.New);
        Publish(3);
        player.Launch();
        player.Tap("tosButton");
        player.Tap("privacyPolicyButton");
        using var browser = new HttpClient();
        var pages = player.Stage.Get<Device>().OpenedPages.Select(page => browser.GetStringAsync(page).Result).ToList();
        Assert.Contains("<title>Alley: Terms of service", pages[0]);
        Assert.Contains("<title>Alley: Privacy policy", pages[1]);
        Assert.Equal(
            HttpStatusCode.NotFound,
            browser.GetAsync(player.Server.Address + "pages/..%2Fpages%2F_frame").Result.StatusCode
        );
        player.WaitForGame();
        player.SeeNo<PrivacyPolicyDialog>();

        player.Close();
        Publish(4);
        player.Launch();
        player.WaitUntil(() => player.IsInGame, "game");
        player.See("The small print has changed");
        player.Wait(1.5f);
        player.Press(Key.Escape);
        player.CheckShapes<PrivacyPolicyDialog>();
        player.Shot("in-game");
        player.Tap("agreeButton");
        player.SeeNo<PrivacyPolicyDialog>();

        player.Close();
        Publish(4);
        player.Reopen();
        Assert.Equal(4, TOSConsentHelper.GetLatestConsentPolicyVersion());
        player.SeeNo<PrivacyPolicyDialog>();

        void Publish(int version)
        {
            var reply = AnswerOf(player, "service/getGameSettings");
            reply["policyVersion"] = version;
            player.Server.Reply("getGameSettings", reply.ToJsonString(), times: 1);
        }
    }

    [Play("The server changes a text of the tracking prompt; its answer is kept for an hour, and the game starts without it")]
    public static void RemoteTexts(Player player)
    {
        const string Call = "getRemoteConfig";
        player.Load(Saves.New);
        var reply = AnswerOf(player, ServerRemoteConfig.ServiceCall);
        reply["parameters"]!["attSettings"]!["titleHeaderText"] = "A Quick One";
        player.Server.Reply(Call, reply.ToJsonString(), times: 1);
        player.Reopen();
        player.CloseAndRestart(TimeSpan.FromMinutes(5));
        Assert.Equal(1, player.Server.CountOf(Call));
        AnswerPrompt("A Quick One");

        player.ExpectError("Fetch Data was canceled");
        player.Server.Silence(Call);
        player.CloseAndRestart(TimeSpan.FromHours(2));
        AnswerPrompt("May We Follow You?");

        player.CloseAndRestart();
        player.Game.HandleAdRewardReceived(); // asks without the prompt
        player.WaitUntil(() => player.Stage.Get<LocalTrackingAuthorization>().Status != TrackingStatus.NotDetermined, "question");

        void AnswerPrompt(string title)
        {
            var isAnswered = false;
            player.Game.LoadEmbeddedAttPrompt(() => isAnswered = true);
            player.See(title);
            player.See("The game is the same");
            player.Tap("okayButton");
            player.WaitUntil(() => isAnswered, "answer to the prompt");
        }
    }

    [Play("An environment for testers lists what the start learns, until it is clicked")]
    public static void LoadingDebugView(Player player)
    {
        player.Launching += _ => JsonOverlay.Apply(BuiltInConfiguration.Current.Environment, """{"enhancedDebugView":true}""");
        player.Load(Saves.New);
        player.Server.Delay("loadUser", seconds: 2, times: 1);
        player.Server.Delay("getContentData", seconds: 2, times: 1);
        player.Launch();
        player.Tap("agreeButton");
        player.See("UID:  : Loading");
        player.See("UID:  : 1");
        player.Shot("listed");

        player.Tap(nameof(VantorLoadingDebugView));
        Assert.False(player.Sees("UID:") || player.IsInGame);
        player.WaitForGame();
    }

    private static JsonObject AnswerOf(Player player, string call) =>
        player.Server.Game.Answer(call, new Dictionary<string, string>(), player.Stage.Clock.UtcNow);

    [Play("Where there is no browser, the terms, the help and the page about another version name their addresses")]
    public static void NoBrowser(Player player)
    {
        player.Load(Saves.New);
        player.Launching += stage => stage.Set<Device>(new BareDevice());
        player.Launch();
        player.Tap("tosButton");
        player.See("pages/terms");
        player.Wait(0.5f);
        player.Shot("terms");
        Assert.EndsWith("pages/terms", player.Stage.Get<Device>().Clipboard);
        player.Tap("confirmButton");

        player.Start(Saves.Season3);
        player.Tap("settingsButton");
        player.Tap("helpButton");
        player.See("No Browser Here");
        player.Wait(0.5f);
        player.Shot("help");
        player.CheckShapes<SimpleMessageDialog>();
        player.Escape();

        player.Load(Saves.AfterTutorial);
        player.Server.Refuse("getGameSettings", BackendResponseError.RequiredUpdate);
        player.Launch();
        player.Tap("confirmButton");
        player.See("pages/update");
        Assert.False(player.Stage.Get<AppState>().HasQuit);
        player.Tap("confirmButton");
        Assert.True(player.Stage.Get<AppState>().HasQuit);
    }

    private sealed class BareDevice : Device
    {
        protected override void Show(Uri page) => Refuse(page);
    }
}
