using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

public static class StacksPlay
{
    private static readonly Vector2 OnButton = new(0, 20); // above the button's label
    private static readonly Colour ButtonFace = Colour.Parse("#FFF8EC");

    [Play("Views without orders of their own are stacked, lifted above others and put back")]
    public static void Stacks(Player player)
    {
        var scene = new StacksScene(player.Stage);
        player.Shot("start");
        SeeOrder(player, scene, "red", "green", "yellow");

        player.Tap("yellow/down");
        SeeOrder(player, scene, "red", "yellow", "green");
        player.Tap("yellow/down");
        SeeOrder(player, scene, "yellow", "red", "green");
        player.Shot("moved");

        scene.Darken();
        scene.Lift("yellow");
        player.Shot("lifted"); // the lowest note's button is above the dimmer and all other notes
        player.SeeColour(ButtonFace, "yellow/down", OnButton);
        player.SeeColour(StacksScene.Dark, "red/down", OnButton);
        player.Tap("yellow/down");
        player.See("yellow goes down");

        scene.PutBack("yellow");
        player.SeeColour(StacksScene.Dark, "yellow/down", OnButton);
        scene.Lighten();
        SeeOrder(player, scene, "yellow", "red", "green");
        player.Shot("back");
    }

    /// <summary>Where two notes overlap, each has a mark in its label set. Only the upper note's mark may show.</summary>
    private static void SeeOrder(Player player, StacksScene scene, params string[] lowestFirst)
    {
        for (var i = 0; i < lowestFirst.Length; i++)
        {
            player.SeeColour(ButtonFace, $"{lowestFirst[i]}/down", OnButton);
            for (var j = i + 1; j < lowestFirst.Length; j++)
            {
                player.SeeColour(scene[lowestFirst[j]].Mark, $"{lowestFirst[i]}/over {lowestFirst[j]}");
                player.SeeColour(scene[lowestFirst[j]].Mark, $"{lowestFirst[j]}/over {lowestFirst[i]}");
            }
        }
    }
}
