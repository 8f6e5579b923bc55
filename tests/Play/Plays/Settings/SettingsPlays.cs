using System.Net.Http;
using Tessaro.Engine;

namespace Vantor.Play;

public static class SettingsPlays
{
    [Play("The gear's switches are kept, its links open pages that exist, and credits and rating come and go")]
    public static void Settings(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("settingsButton");
        player.CheckShapes<SettingsDialog>();
        player.See("Edition: desktop");

        player.Tap("musicSwitch/button");
        Assert.Equal("Off", MusicIs());
        player.Shot("music-off");
        var audio = (VantorAudioController)player.Services.audioController;
        audio.ToggleMusic();
        Assert.Equal("On", MusicIs());
        audio.ToggleMusic();
        Assert.Contains("Terms of service", Visit(player, "termsButton"));
        Assert.Contains("Privacy policy", Visit(player, "privacyButton"));
        player.Tap("soundSwitch/button"); // a link must not wait for a click that isn't played
        Assert.Contains("<h1>Help</h1>", Visit(player, "helpButton"));
        var device = player.Stage.Get<Device>();
        Assert.Matches(
            $@"/hc/en-us\?deviceModel=\S+&deviceOS=\S+&version=\S+&playerId={player.Services.userData.userID}&platform=android$",
            device.OpenedPages[^1]
        );

        for (var i = 0; i < CopyTextMeshToClipboard.NUMBER_OF_TAPS; i++)
            player.Tap("userId");
        Assert.Equal($"Player {player.Services.userData.userID}", device.Clipboard);

        player.Tap("creditsButton");
        player.See("SkiaSharp");
        player.CheckShapes<CreditsDialog>();
        player.Escape();
        player.SeeNo<CreditsDialog>();

        player.Tap("rateAppButton");
        player.CheckShapes<RateAppDialog>();
        Assert.Contains("<h1>", Visit(player, "rateNowButton"));
        player.Tap("notNowButton");
        player.SeeNo<RateAppDialog>();
        player.Tap("xButton");
        player.SeeNo<SettingsDialog>();

        player.CloseAndRestart();
        player.Tap("settingsButton");
        Assert.Equal("Off", MusicIs());
        Assert.True(player.Services.audioController is VantorAudioController { musicOn: false, sfxOn: false });

        string MusicIs() => player.Find("musicSwitch/button/stateLabel").Get<Label>()!.Text;
    }

    [Play("The first visit to each of the game's pages pays when the player is back, also after two in a row; later ones don't")]
    public static void FreeEggs(Player player)
    {
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.Tap("settingsButton");
        Assert.Contains("The fan club", Visit(player, "fanClubButton"));
        ComeBack(player);
        player.See("It has doubled in size");
        player.CheckShapes<FreeEggsRewardDialog>();
        player.Tap("claimButton");
        player.SeeNo<FreeEggsRewardDialog>();
        var reward = player.AmountOf(CurrencyIds.Eggs) - eggs;
        Assert.True(reward > 0);

        Visit(player, "fanClubButton");
        ComeBack(player);
        Assert.False(player.Sees<FreeEggsRewardDialog>());
        Assert.Contains("rumours", Visit(player, "rumoursButton"));
        player.Tap("xButton");
        player.SeeNo<SettingsDialog>();

        player.Tap("storeButton");
        player.Wait(0.5f);
        for (var i = 0; i < 10 && !player.CanTap("freeEggsButton"); i++)
        {
            player.Drag("scroller", new(0, 300));
            player.Wait(1);
        }

        player.Shot("store");
        player.Tap("freeEggsButton");
        player.See($"+{reward}");
        player.CheckShapes<FreeEggsDialog>();
        Assert.Contains("evidence photos", Visit(player, "elementButton"));
        player.SeeNo<FreeEggsDialog>();

        player.CloseAndRestart();
        foreach (var thanks in new[] { "You saw nothing", "None of it is true yet" })
        {
            player.See(thanks);
            player.Wait(0.5f);
            player.Escape();
            player.SeeNo(thanks);
        }

        player.SeeNo<FreeEggsRewardDialog>();
        Assert.Equal(eggs + 3 * reward, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A store's own rating prompt is used where there is one, and each of its failures is told")]
    public static void StoreRating(Player player)
    {
        player.Start(Saves.AfterTutorial);
        Assert.False(InAppReviewUtility.FireInAppReviewSequence(null, null));
        (ReviewService Service, string Outcome)[] cases =
        [
            (new(ReviewErrorCode.NoError, "prompt", ReviewErrorCode.NoError), "success"),
            (new(ReviewErrorCode.PlayStoreNotFound, "prompt", ReviewErrorCode.NoError), "failure"),
            (new(ReviewErrorCode.NoError, null, ReviewErrorCode.NoError), "failure"),
            (new(ReviewErrorCode.NoError, "prompt", ReviewErrorCode.ErrorLaunchingFlow), "failure"),
        ];
        foreach (var (service, outcome) in cases)
        {
            var heard = "";
            InAppReviewUtility.Service = service;
            Assert.True(InAppReviewUtility.FireInAppReviewSequence(() => heard += "success", () => heard += "failure"));
            Assert.Equal(outcome, heard);
        }
    }

    [Play("A shared screenshot lands in the data folder and its text on the clipboard; other pictures are left alone")]
    public static void Sharing(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var folder = player.Stage.Get<DataFolders>().Persistent;
        File.WriteAllText(Path.Combine(folder, "holiday.png"), "");
        Assert.All(["", "../holiday"], name =>
            Assert.Throws<ArgumentException>(() => NativeSharingUtils.SetScreenshotFileName(name))
        );

        NativeSharingUtils.OnScreenshotTaken += _ => NativeSharingUtils.OpenNativeShareDialog("Look at my alley");
        NativeSharingUtils.TakeScreenshot(null, null);
        player.WaitUntil(() => player.Stage.Get<Device>().Clipboard == "Look at my alley", "the text on the clipboard");
        using var shared = Texture.Load(Path.Combine(folder, "tzo_screenshot_nativeshare.png"));
        Assert.Equal(player.Stage.Get<Screen>().Size.X, shared.Width);

        NativeSharingUtils.ClearSavedScreenshots();
        Assert.Equal(["holiday.png"], Directory.GetFiles(folder, "*.png").Select(Path.GetFileName));
    }

    [Play("The two sections that no dialog of the game uses work in one")]
    public static void SpareSections(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var pressed = new List<string>();
        var message = System.Text.Json.JsonElement.Parse(
            """{"type":"global","message":"Head Office was shut for an hour. Nobody noticed, and Head Office would like to know why."}"""
        );
        player.Services.ShowDialog<GenericDialog>(dialog =>
        {
            dialog.Init(player.Services, spacing: 10, closeOnUnderlayPress: false);
            dialog.AddTitle("Settings", hasCloseButton: false);
            dialog.AddSection<MessageQueueMessageSection>().Init(new MessageQueuePayload(1, message));
            var buttons = dialog.AddSection<SettingsQuadrupleButtonDialog>();
            buttons.Init("Music", "Sound", "Help", "Credits");
            buttons.onMusicPress += () => pressed.Add("music");
            buttons.onSFXPress += () => pressed.Add("sound");
            buttons.onPressMidRight += () => pressed.Add("help");
            buttons.onPressRight += () => pressed.Add("credits");
            dialog.FinalizeSections();
            dialog.onClosePress += () => player.Services.CloseDialog(dialog);
        });

        player.CheckShapes<GenericDialog>();
        foreach (var button in new[] { "rightButton", "midRightButton", "sfxButton", "musicButton" })
            player.Tap(button);
        Assert.Equal(["credits", "help", "sound", "music"], pressed);
        player.Escape();
        player.SeeNo<GenericDialog>();
    }

    /// <returns>The page that the click has opened, as the server delivers it.</returns>
    private static string Visit(Player player, string button)
    {
        var pages = player.Stage.Get<Device>().OpenedPages;
        var before = pages.Count;
        player.Tap(button);
        player.WaitUntil(() => pages.Count > before, "a page in the browser");
        using var browser = new HttpClient();
        return browser.GetStringAsync(pages[^1]).Result;
    }

    private static void ComeBack(Player player)
    {
        var app = player.Stage.Get<AppState>();
        app.SetFocus(false);
        app.SetFocus(true);
        player.Wait(0.5f);
    }

    private sealed record ReviewService(ReviewErrorCode Requested, object? Info, ReviewErrorCode Launched) : IInAppReviewService
    {
        public void RequestReviewFlow(Action<ReviewErrorCode, object?> answer) => answer(Requested, Info);

        public void LaunchReviewFlow(object reviewInfo, Action<ReviewErrorCode> answer) => answer(Launched);
    }
}
