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
        fight.Destroy();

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

        Assert.Equal([0.5f, 1], player.Stage.Get<SoundPlayer>().Playing.Select(sound => sound.Volume));
        Assert.Equal([2, 3], assets.Find<PlainDataAsset>("PlainValues")!.listY);
        player.Wait(1);
    }

    private static SceneObject BeginFight(Player player, params Component[] context)
    {
        var view = player.Stage.Get<AssetLibrary>().Make<FightView>("FightView", player.Stage.Get<Screen>().Canvas);
        var root = new SceneObject("context", view.Object);
        foreach (var component in context)
            root.Add(component);
        root.Add(new FightLoader(view));
        player.See("Name: ");
        return view.Object;
    }
}
