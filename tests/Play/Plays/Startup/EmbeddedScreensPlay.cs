using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor.Play;

/// <summary>The screens of the start by themselves, without a game behind them.</summary>
public static class EmbeddedScreensPlay
{
    [Play("The terms with their links, then the title screen with its bar and tips")]
    public static void TermsAndTitle(Player player)
    {
        var screens = Open(player);
        var titles = 0;
        screens.LoadPrivacyDialog(() => screens.LoadTitleScreen(LoadScreenType.MainGame, () => titles++), null);
        player.See("First, the small print");
        player.Wait(0.5f);
        player.CheckShapes(player.Find("box"));

        // The own server may not be up yet when the link is clicked.
        player.Tap("tosButton");
        player.Stage.Get<InfoPages>().Connect(new ServiceAddresses("http://alley.test"));
        player.Tap("privacyPolicyButton");
        Assert.Equal(
            ["http://alley.test/pages/terms", "http://alley.test/pages/privacy"],
            player.Stage.Get<Device>().OpenedPages
        );

        player.Press(Key.Escape);
        player.Tap("agreeButton");
        player.See("Checking for updates...");
        player.SeeNo("small print");
        Assert.Equal(1, titles);

        screens.SetLoadingBarAmount(0.6f);
        player.See("60%");
        screens.SetLoadingBarAmount(0.631f);
        player.See("64%");
        player.Wait(0.5f);
        player.Shot("title");

        var tip = player.Find("tipText").Get<Label>()!;
        var first = tip.Text;
        player.Wait(5);
        Assert.NotEqual(first, tip.Text);
        var tune = Assert.Single(player.Stage.Get<SoundPlayer>().Playing);
        Assert.InRange(tune.Volume, 0.5f, 0.65f); // a little more than half of its fade-in

        // The bundle counts as unloaded by now, and the screen still has to follow the window.
        Assert.False(screens.isEmbeddedAssetsLoaded);
        screens.UnloadEmbeddedAssetBundle(true);
        player.Stage.Get<Screen>().Resize(720, 960);
        player.Wait(0.2f);
        player.Shot("title-low");

        screens.CloseTitleScreen();
        screens.CloseTitleScreen();
        screens.SetLoadingBarText("Too late");
        Assert.False(player.Stage.Get<EmbeddedBundle>().IsOpen);
        player.Wait(1.1f);
        Assert.Equal(0, tune.Volume);
    }

    [Play("The title screen of an event")]
    public static void EventTitle(Player player)
    {
        VantorLoadUtility.SaveEventCache(
            new EventLoadCache("The Borrowed Fair", "Mind the ducks.", new Colour(0.95f, 0.43f, 0.55f, 1), Colour.White)
        );
        var screens = Open(player);
        screens.LoadTitleScreen(LoadScreenType.Event, () => screens.SetLoadingBarAmount(0.63f));
        player.See("The Borrowed Fair");
        player.Wait(6);
        player.See("Mind the ducks.");
        player.Shot("title");
    }

    [Play("Harmless and fatal errors before the game stands")]
    public static void StartupErrors(Player player)
    {
        var resets = 0;
        var screens = OpenWithTitle(player, () => resets++);

        screens.LoadEmbeddedErrorDialog(isFatal: true, BackendResponseError.ConnectionLoss);
        Assert.True(screens.isLoadingOrShowingErrorDialog);
        player.See("Try again");
        player.Wait(0.4f);
        player.CheckShapes(player.Find("box"));
        player.Hold("confirmButton", 0.2f, () => player.Shot("pressed"));
        screens.LoadEmbeddedErrorDialog(isFatal: true, BackendResponseError.ConnectionLoss);
        player.See("Try again");
        player.Press(Key.Escape);
        Assert.Equal((0, false), (resets, screens.isLoadingOrShowingErrorDialog));

        // A fatal error replaces a harmless one, and nothing replaces it.
        screens.LoadEmbeddedErrorDialog(isFatal: false, BackendResponseError.ConnectionLoss);
        screens.LoadEmbeddedErrorDialog(isFatal: false, BackendResponseError.NetworkError);
        screens.LoadEmbeddedErrorDialog(isFatal: true, BackendResponseError.ServerError, Assert.Null);
        player.See("No Answer");
        player.SeeNo("The Line Is Dead");
        player.Tap("confirmButton");
        Assert.Equal(1, resets);

        player.Stage.Get<InfoPages>().Connect(new ServiceAddresses("http://alley.test"));
        screens.LoadEmbeddedErrorDialog(isFatal: true, BackendResponseError.RequiredUpdate);
        player.See("What now?");
        player.Tap("confirmButton");
        Assert.Equal(["http://alley.test/pages/update"], player.Stage.Get<Device>().OpenedPages);
        Assert.Equal((1, true), (resets, player.Stage.Get<AppState>().HasQuit));
    }

    [Play("The dialogs about download, update, tracking and age")]
    public static void StartupQuestions(Player player)
    {
        var screens = OpenWithTitle(player);
        var answers = new List<string>();

        screens.LoadEmbeddedDownloadDialog(123456789, () => answers.Add("download"));
        screens.LoadEmbeddedDownloadDialog(1, () => answers.Add("second download"));
        Answer("117.74 MB", "download", "confirmButton");

        screens.LoadEmbeddedUpdateRequiredDialog(() => answers.Add("update"));
        Answer("Different Rules", "update", "closeButton");

        screens.LoadAttPromptDialog(() => answers.Add("tracking"), null);
        Answer("May We Follow You?", "tracking", "okayButton");

        var canvas = player.Stage.Get<Screen>().Canvas;
        var warning = screens.Borrow(bundle => bundle.Make(nameof(AgeWarningScreen), canvas, StartupDepth.Dialog))!;
        warning.Get<AgeWarningScreen>()!.Initialize(warning.Destroy);
        Answer("A Word First", "age", "acceptButton");
        Assert.Equal(1, player.Stage.Get<Preferences>().GetInt(".Age.Warning.Accepted"));

        screens.LoadEmbeddedDownloadDialog(1, () => answers.Add("declined download"));
        player.Tap("cancelButton");
        Assert.True(player.Stage.Get<AppState>().HasQuit);
        Assert.Equal(["download", "update", "tracking"], answers);

        void Answer(string text, string shot, string button)
        {
            player.See(text);
            player.Press(Key.Escape);
            player.Wait(0.4f);
            player.Shot(shot);
            player.CheckShapes(player.Find("box"));
            player.Tap(button);
            player.SeeNo(text);
        }
    }

    [Play("Without the shipped bundle everybody who asks for a screen is still called back")]
    public static void DamagedStartupBundle(Player player)
    {
        player.ExpectError("Was unable to load the embedded assets bundle");
        var screens = Open(player);
        screens.embeddedAssetsConfig = new EmbeddedAssetsConfig { bundleName = "missing" };
        var heard = new List<string>();

        screens.LoadPrivacyDialog(null, _ => heard.Add("no terms"));
        screens.LoadTitleScreen(LoadScreenType.MainGame, () => heard.Add("goes on"));
        screens.LoadEmbeddedErrorDialog(true, BackendResponseError.ServerError, dialog => heard.Add($"dialog: {dialog}"));
        player.Wait(0.1f);

        Assert.Equal(["no terms", "goes on", "dialog: "], heard);
        Assert.False(screens.isLoadingOrShowingErrorDialog);
        Assert.NotNull(screens.audioController);
    }

    [Play("A developer's note about the source of the data goes at a click")]
    public static void DataSourceNote(Player player)
    {
        var canvas = player.Stage.Get<Screen>().Canvas;
        var note = OpenWithTitle(player)
            .Borrow(bundle => bundle.Make(nameof(EditorModeOverlay), canvas, StartupDepth.DebugView))!;
        note.Get<EditorModeOverlay>()!.Init(isIterationData: true, "12");
        player.See("ITERATION DATA: (12)");
        player.Tap("button");
        player.SeeNo("ITERATION DATA");
    }

    [Play("The first second in the window")]
    public static void LoadingScene(Player player)
    {
        var (isLoaded, starts) = (false, 0);
        LoadingSceneController.Show(() => starts++, () => isLoaded);
        player.Wait(2);
        player.Shot("waiting");
        Assert.Equal(0, starts);

        isLoaded = true;
        player.WaitUntil(() => !player.Stage.Get<EmbeddedBundle>().IsOpen, "end of the loading scene");
        Assert.Equal(1, starts);
    }

    private static EmbeddedAssetsLoader Open(Player player, Action? onHardReset = null)
    {
        var container = new DependencyContainer();
        container.Bind<IAudioController>(new VantorAudioController());
        var screens = new SceneObject("embedded assets").Add<EmbeddedAssetsLoader>();
        screens.Load(player.Stage.Get<Screen>().Canvas, container, onHardReset);
        return screens;
    }

    private static EmbeddedAssetsLoader OpenWithTitle(Player player, Action? onHardReset = null)
    {
        var screens = Open(player, onHardReset);
        screens.LoadTitleScreen(LoadScreenType.MainGame, null);
        player.Wait(0.5f);
        return screens;
    }
}
