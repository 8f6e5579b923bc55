using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The command "open": a copy of a save in a window, with sound, until the window is closed.</summary>
internal static class OpenCommand
{
    public static void Run(Player player, Save save, bool allowsCheats)
    {
        player.ReadsStory = player.ReadsOffers = true;
        player.Load(save, allowsCheats);
        player.Launching += stage =>
        {
            stage.Set<Device>(new DesktopDevice());
            stage.Get<SoundPlayer>().Output = SoundDevice.Open();
        };
        player.Launch();
        while (true)
        {
            try
            {
                player.Wait(1);
            }
            catch (PlayFailedException fault)
            {
                Console.Error.WriteLine(fault.Message); // when playing by hand, one wants to see what happens next
            }
        }
    }
}
