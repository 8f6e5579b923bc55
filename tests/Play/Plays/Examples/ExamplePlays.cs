/*
 * Runs two small examples on the player's stage: a fight whose parts a context chooses, and sounds
 * played by clip and by id. BeginFight makes the view and puts the context's components and a
 * FightLoader on one object below it; the play then taps the buttons and reads the labels.
 * ExampleUser needs Init before PlayExampleAudio, and a controller that already has its audio data
 * base.
 */
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor.Play.Examples;

public static class ExamplePlays
{
    [Play("One loader and one screen, wired by two different contexts")]
    public static void Wiring(Player player)
    {
        var assets = ClockworkScene.OpenAssets(player.Stage, "FightView.xml", "Fighters.xml");
        var fight = BeginFight(player, new AssetContext(assets.Find<FighterAsset>("Fighters")!));
        // The asset hands out its enemies in a fixed order, so names and results can be listed
        // here. Begin has already shown the first one, and the first tap on next brings the
        // second.
        foreach (
            var (enemy, result) in new[] { ("Mott", "Player"), ("Rafka", "Enemy"), ("Old Sock", "Draw"), ("Mott", "Player") }
        )
        {
            player.Tap("next");
            player.See($"Name: {enemy}");
            player.Tap("fight");
            player.See($"Result: {result}");
        }

        player.Shot("fight");
        // Removes the first fight, so that the taps and checks below meet the second one.
        fight.Destroy();

        // Least and Most are both 3, so the random attack is certain to be 3. Equal attacks would
        // be a draw under ComparingResolver, so the win shows that the other resolver was bound.
        BeginFight(player, new RandomFighters { Attack = (3, 3) }, new ComponentContext(alwaysWins: true));
        player.See("Atq: 3");
        player.Tap("fight");
        player.See("Result: Player");
    }

    [Play("A sound played by its clip and one by its id; an asset of plain values")]
    public static void SoundsAndAssets(Player player)
    {
        var assets = ClockworkScene.OpenAssets(player.Stage, "PlainValues.xml");
        var audio = new ClipAudioController { sfxOn = true };
        audio.InitAudioDataBase(
            new ExampleAudioDataBase(
                assets.Find<SoundClip>("sfx_gameplay_card")!,
                assets.Find<SoundClip>("sfx_gameplay_cash_collect")!
            )
        );
        var user = new ExampleUser();
        user.Init(audio);
        user.PlayExampleAudio();

        // The first volume is the one ExampleUser passes along with the clip, the second that of
        // the group found by its id.
        Assert.Equal([0.5f, 1], player.Stage.Get<SoundPlayer>().Playing.Select(sound => sound.Volume));
        Assert.Equal([2, 3], assets.Find<PlainDataAsset>("PlainValues")!.listY);
        player.Wait(1);
    }

    private static SceneObject BeginFight(Player player, params Component[] context)
    {
        var view = player.Stage.Get<AssetLibrary>().Make<FightView>("FightView", player.Stage.Get<Screen>().Canvas);
        var root = new SceneObject("context", view.Object);
        // The context's components go on before the loader, whose OnStart looks for an IContext on
        // this same object; ComponentContext in turn looks there for its fighters.
        foreach (var component in context)
            root.Add(component);
        root.Add(new FightLoader(view));
        // The text comes from FightView.Begin, so the callers do not tap before the buttons are
        // hooked up.
        player.See("Name: ");
        return view.Object;
    }
}

/// <summary>Names its sounds with constants. It is a <see cref="DataAsset"/> like any other.</summary>
internal sealed class ExampleAudioDataBase(SoundClip first, SoundClip second)
    : AudioDataBase([], new RandomAudioGroup(EXAMPLE_1, 0.5f, first), new RandomAudioGroup(EXAMPLE_2, 1, second))
{
    public const string EXAMPLE_1 = "example_1";
    public const string EXAMPLE_2 = "example_2";
}

/// <summary>The two ways to play a sound: by its clip, and by its id.</summary>
internal sealed class ExampleUser
{
    /// <summary>
    /// Null until Init, which must come before PlayExampleAudio.
    /// </summary>
    private IAudioController audio = null!;

    public void Init(IAudioController audioController) => audio = audioController;

    public void PlayExampleAudio()
    {
        // By clip, the caller has to pass the group's volume itself; by id, the id is enough.
        var group = audio.audioDataBase!.Get(ExampleAudioDataBase.EXAMPLE_1)!;
        audio.PlaySFXSound(group.audioClip, group.volumeScale);
        audio.PlaySFXSound(ExampleAudioDataBase.EXAMPLE_2);
    }
}

/// <summary>The smallest asset: values from a file, and no behaviour.</summary>
[Authored]
internal sealed class PlainDataAsset : DataAsset
{
    [Authored]
    public int x;

    [Authored]
    public List<int> listY = [];
}
