using Tessaro.Engine;
using Vantor.Desktop;

namespace Vantor.Play;

/// <summary>Shows one view without the game around it, to see what was authored.</summary>
internal static class SingleView
{
    public static void Show(Player player, string name)
    {
        var view = DeliveredAssets.Open(player.Stage).Find<ObjectTemplate>(name)
            ?? throw new PlayFailedException(
                $"There is no view {name}, or it has errors. Its name is the end of its path, without \".xml\"."
            );
        view.Make(player.Stage.Get<Screen>().Canvas);
        player.Wait(1);
        player.Shot(name.Replace('/', '-'));
    }
}
