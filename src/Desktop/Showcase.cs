using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>The gang in its alley, with every widget at work.</summary>
public sealed class Showcase : Component
{
    private const float SecondsToFill = 12;

    private readonly AssetLibrary library;
    private readonly SoundPlayer sounds;
    private Skeleton[] gang = [];
    private Dropdown who = null!;
    private ProgressBar till = null!;
    private TzoButton collect = null!;
    private Label earned = null!;
    private float filled;
    private int coins;

    private Showcase(AssetLibrary library, SoundPlayer sounds)
    {
        this.library = library;
        this.sounds = sounds;
    }

    public static void Open(Stage stage)
    {
        var library = DeliveredAssets.Open(stage);
        library.Find<ObjectTemplate>("Showcase")!.Make(stage.Get<Screen>().Canvas).Add(new Showcase(library, stage.Get<SoundPlayer>()));
    }

    protected override void OnCreated()
    {
        gang = [.. Object.GetBelow<Skeleton>()];
        who = Find<Dropdown>("who");
        till = Find<ProgressBar>("till");
        collect = Find<TzoButton>("collect");
        earned = Find<Label>("earned");

        who.Options = ["Everybody", .. gang.Select(animal => animal.Object.Name).Order(StringComparer.Ordinal)];
        collect.onClick += Collect;
        Find<TzoButton>("cheer").onClick += () => Act("happy");
        Find<TzoButton>("scare").onClick += () => Act("worried");
        Find<TzoButton>("walk").onClick += () => Act("walk");

        var sign = Find<Label>("sign");
        Find<InputField>("name").Changed += name => sign.Text = name.Length > 0 ? name : "Alley";
        sounds.PlayMusic(Sound("mus_homescreen"));
    }

    protected override void OnUpdate()
    {
        filled += Clock.Delta / SecondsToFill;
        till.SetProgress(filled);
        if (till.IsFull()) collect.Enable();
        else collect.Disable();
    }

    private T Find<T>(string name) where T : Component => Object.GetBelow<T>().First(component => component.Object.Name == name);

    private SoundClip Sound(string name) => library.Find<SoundClip>(name) ?? throw new InvalidDataException($"There is no sound {name}.");

    private void Act(string clip)
    {
        var name = who.Options[who.Value];
        Log.Info($"{name}: {clip}");
        sounds.PlayOneShot(Sound("sfx_ui_confirm"));
        foreach (var animal in gang.Where(animal => who.Value == 0 || animal.Object.Name == name)) animal.Play(0, clip, loop: true);
    }

    private void Collect()
    {
        sounds.PlayOneShot(Sound("sfx_gameplay_cash_collect"));
        filled = 0;
        coins += 10;
        earned.Text = $"{coins} coins";
    }
}
