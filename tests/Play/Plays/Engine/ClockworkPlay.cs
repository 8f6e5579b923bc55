using Tessaro.Engine;

namespace Vantor.Play;

public static class ClockworkPlay
{
    [Play("Countdowns, rolling money, music that steps back, and switches and a language that survive a restart")]
    public static void Clockwork(Player player)
    {
        var scene = new ClockworkScene(player.Stage);
        var sound = player.Stage.Get<SoundPlayer>();
        player.See("Next crate");
        player.See("45s");
        player.See("The fair ends in 02d 02h");
        player.Shot("start");

        player.Wait(5);
        player.See("40s");
        player.LetPass(TimeSpan.FromHours(49.5));
        player.See("The fair ends in 29m");
        player.See("Shift 8911");

        player.Tap("earn");
        player.Wait(0.3f);
        player.Shot("rolling");
        player.See("31.45 K");
        player.Tap("earn");
        player.See("1.16 M");

        player.Tap("fanfare");
        player.WaitUntil(() => sound.Music!.Volume == 0.25f, "music in the background");
        player.Shot("fanfare");
        player.WaitUntil(() => sound.Music!.Volume == 1, "music as loud as before");

        player.Tap("music");
        player.See("Music: off");
        player.Tap("language");
        player.See("Volgende kist");
        player.See("Muziek uit");
        player.Shot("other language");

        scene.Restart();
        player.See("De kermis sluit over 29m");
        player.See("Muziek uit");
        player.See("Geluid aan");
        player.WaitUntil(() => sound.Music is { IsPlaying: true, Volume: 0 }, "silent music");
    }
}
