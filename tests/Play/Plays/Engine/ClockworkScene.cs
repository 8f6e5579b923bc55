using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Localization;

namespace Vantor.Play;

/// <summary>
/// The framework's services at work: countdowns and shifts, money that rolls up, music that steps back for a fanfare,
/// switches that are remembered, and two languages.
/// </summary>
internal sealed class ClockworkScene : ITimerListener, IUpdateable
{
    private const float ShiftSeconds = 20;
    private const float RollSeconds = 1.5f;

    private const string English = """
        id,text
        Clockwork.title,Clockwork
        Clockwork.crate,Next crate
        Clockwork.fair,The fair ends in {0}
        Clockwork.shift,Shift {0}
        Clockwork.earn,Earn
        Clockwork.fanfare,Fanfare
        Clockwork.music,Music: {0}
        Clockwork.sounds,Sounds: {0}
        Clockwork.on,on
        Clockwork.off,off
        Time.day,d
        Time.hour,h
        Time.minute,m
        Time.second,s
        """;

    private const string Dutch = """
        id,text
        Clockwork.title,Uurwerk
        Clockwork.crate,Volgende kist
        Clockwork.fair,De kermis sluit over {0}
        Clockwork.shift,Dienst {0}
        Clockwork.earn,Verdien
        Clockwork.fanfare,Fanfare
        Clockwork.music,Muziek {0}
        Clockwork.sounds,Geluid {0}
        Clockwork.on,aan
        Clockwork.off,uit
        Time.day,d
        Time.hour,u
        Time.minute,m
        Time.second,s
        """;

    private readonly Stage stage;
    private readonly VantorTimerService timers = new(new VantorDateTimeUtcProvider(), 1);
    private readonly VantorGlobalUpdateManager updates;
    private readonly ClipAudioController audio = new();
    private readonly AudioDataBase sounds;
    private readonly CountdownTimer crate;
    private readonly CountdownTimer fair;
    private ClockworkView view = null!;
    private double cash = 850;
    private double shownCash = 850;
    private int shifts = 1;

    public ClockworkScene(Stage stage)
    {
        this.stage = stage;
        var assets = OpenAssets(stage, "Clockwork.xml");
        sounds = new AudioDataBase([
            .. new[] { "mus_homescreen", "sting_eventstart", "sfx_gameplay_cash_collect" }.Select(name => new AudioGroup(
                assets.Find<SoundClip>(name)!
            )),
        ]);
        updates = new SceneObject("updates").Add<VantorGlobalUpdateManager>();
        updates.AddToUpdate(this);
        timers.Load(updates, null);
        timers.Subscribe(this, ShiftSeconds, out _, loop: true);
        crate = Count(TimeSpan.FromSeconds(45), repeats: true);
        crate.OnTimerReset += () => audio.PlaySFXSound("sfx_gameplay_cash_collect");
        fair = Count(TimeSpan.FromHours(50), repeats: false);
        VantorPlayerPrefs.onMusicStateChanged += SwitchMusic;
        VantorPlayerPrefs.onSfxStateChanged += SwitchSounds;
        Begin();
    }

    /// <summary>Rebuilds the screen, with the settings read from their file.</summary>
    public void Restart()
    {
        view.Object.Destroy();
        audio.Cleanup();
        TaskManager.Reset();
        stage.Get<Preferences>().Save();
        stage.Set(new Preferences());
        Begin();
    }

    public void UpdateProgression(float progression) => view.ShowShift(shifts, progression);

    public void OnTimerEnded(int count)
    {
        shifts += count;
        view.ShowShift(shifts, 0);
    }

    public void OnUnsubscribe() { }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        view.Show(crate, fair);
        view.ShowMusic(stage.Get<SoundPlayer>().Music?.Volume ?? 0);
    }

    /// <summary>The game's global assets, and files that lie beside the plays.</summary>
    public static AssetLibrary OpenAssets(Stage stage, params string[] ownFiles)
    {
        var assets = stage.Get<AssetLibrary>();
        GameAssets.Register(assets);
        assets.Classes.Add(typeof(ClockworkScene).Assembly);
        var bundles = Path.Combine(stage.Get<DataFolders>().Package, "content", "AssetBundles", "Android", "Remote", "global");
        foreach (var file in Directory.EnumerateFiles(bundles))
            assets.Open(file);

        foreach (var name in ownFiles)
        {
            using var xml = new StreamReader(typeof(ClockworkScene).Assembly.GetManifestResourceStream(name)!);
            assets.Add(name, xml.ReadToEnd());
        }

        return assets;
    }

    private void Begin()
    {
        view = stage.Get<AssetLibrary>().Make<ClockworkView>("Clockwork", stage.Get<Screen>().Canvas);
        OnTap("earn", Earn);
        OnTap("fanfare", () => audio.PlayStinger("sting_eventstart"));
        OnTap("music", () => VantorPlayerPrefs.SetMusicState(Other(VantorPlayerPrefs.GetMusicState())));
        OnTap("sfx", () => VantorPlayerPrefs.SetSFXState(Other(VantorPlayerPrefs.GetSFXState())));

        SpeakChosenLanguage();
        StartSounds();
        view.ShowShift(shifts, 0);
        view.ShowCash(cash);
    }

    private CountdownTimer Count(TimeSpan time, bool repeats)
    {
        var countdown = new CountdownTimer(
            timers,
            (long)time.TotalMilliseconds,
            timers.GetUnixTimeStampInMilliseconds(),
            repeats
        );
        updates.AddToUpdate(countdown);
        return countdown;
    }

    private void SpeakChosenLanguage()
    {
        LocalizationLibrary[] libraries =
        [
            LocalizationLibrary.FromCsv("English", "English", English),
            LocalizationLibrary.FromCsv("Dutch", "Nederlands", Dutch),
        ];
        var languages = new LocalizationRuntime(new LocalizationMetaData(libraries));
        LocalizationManager.Initialize(languages);
        var chosen = LocalizationManager.GetChosenLibrary(languages.metaData);
        languages.SetLibrary(libraries.Single(library => library.name == chosen));
        TimeFormatter.Init(Text("Time.day"), Text("Time.hour"), Text("Time.minute"), Text("Time.second"));

        var other = libraries.Single(library => library.name != chosen);
        view.ShowTexts(other.displayName);
        OnTap("language", () =>
        {
            stage.Get<Preferences>().SetString(LocalizationManager.LANGUAGE_PREF, other.name);
            Restart();
        });
    }

    private void StartSounds()
    {
        audio.musicOn = VantorPlayerPrefs.GetMusicState() is AudioState.On;
        audio.sfxOn = VantorPlayerPrefs.GetSFXState() is AudioState.On;
        audio.InitAudioDataBase(sounds);
        audio.PlayBackgroundMusic("mus_homescreen");
    }

    private void SwitchMusic(AudioState state)
    {
        audio.musicOn = state is AudioState.On;
        stage.Get<SoundPlayer>().Music!.Volume = audio.musicOn ? 1 : 0;
        view.ShowSwitches();
    }

    private void SwitchSounds(AudioState state)
    {
        audio.sfxOn = state is AudioState.On;
        view.ShowSwitches();
    }

    private void Earn()
    {
        audio.PlaySFXSound("sfx_gameplay_cash_collect");
        cash *= 37;
        _ = new Task(RollTo(cash));
    }

    private IEnumerator RollTo(double amount)
    {
        var start = shownCash;
        for (var time = 0f; time < RollSeconds && amount == cash; time += stage.Clock.Delta)
        {
            shownCash = start + (amount - start) * TweenEquations.ChangeFloat(time, 0, 1, RollSeconds, Ease.EaseOutCubic);
            view.ShowCash(shownCash);
            yield return null;
        }

        if (amount != cash)
            yield break; // a newer roll has taken over

        shownCash = amount;
        view.ShowCash(amount);
    }

    private void OnTap(string name, Action act) =>
        view.Object.GetBelow<TzoButton>().Single(button => button.Object.Name == name).onClick += act;

    private static AudioState Other(AudioState state) => state is AudioState.On ? AudioState.Off : AudioState.On;

    private static string Text(string id) => new LocalizableString(id);
}
