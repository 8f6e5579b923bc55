using System.Numerics;

namespace Vantor.Play;

public static class LayersPlay
{
    [Play("What covers what, what masks hide, and what gets a click")]
    public static void Layers(Player player)
    {
        _ = new LayersScene(player.Stage);
        player.Shot("start");

        player.SeeColour(LayersScene.Red, "green card", new Vector2(-60, 0));
        player.SeeColour(LayersScene.Green, "yellow card", new Vector2(-10, 20));
        player.Tap("lift yellow");
        player.SeeColour(LayersScene.Yellow, "yellow card", new Vector2(-10, 20));
        player.Tap("lift green");
        player.SeeColour(LayersScene.Green, "green card", new Vector2(-60, 0));

        player.SeeColour(LayersScene.Yellow, "light");
        player.SeeColour(LayersScene.Night, "wall");
        player.Drag("light", new Vector2(200, 0));
        player.SeeColour(LayersScene.Yellow, "wall");
        player.SeeColour(LayersScene.Night, "wall", new Vector2(-200, 0));

        player.SeeColour(LayersScene.Red, "moon", new Vector2(-80, 0));
        player.SeeColour(LayersScene.Dark, "moon", new Vector2(50, 30)); // where the moon is bitten off
        player.SeeColour(LayersScene.Dark, "moon", new Vector2(-100, 100));

        player.Tap("round");
        player.See("The round one");
        player.Tap("square", new Vector2(-100, 100));
        player.See("The square one");
        player.Shot("end");
    }
}
