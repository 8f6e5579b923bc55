/*
 * Walks through the gallery's pages, takes pictures, and checks that taps, holds, drags and
 * scrolling have their effect. Gallery opens the assets and the view, then goes on to buttons,
 * lists, bars, gang and window sizes with one player. The order counts, since each step starts
 * from the page and state that the last one left.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

public static class GalleryPlay
{
    [Play("Every widget in all its states, and the gang")]
    public static void Gallery(Player player)
    {
        // The view looks up pictures and bundles while it is made, so the assets come first.
        ShippedAssets.Open(player.Stage);
        var gallery = GalleryView.Open(player.Stage);

        ShowButtons(player);
        ShowLists(player, gallery);
        player.Tap("Bars");
        player.Wait(0.2f);
        player.Shot("bars");
        // The bars gain 1 in six seconds, so they stand about 0.42 further on in the second
        // picture, unless they have started over.
        player.Wait(2.5f);
        player.Shot("bars-later");
        ShowGang(player);
        player.Tap("Layouts");
        ShowWindows(player);
    }

    private static void ShowButtons(Player player)
    {
        // No tab is tapped first, because the view opens on this page.
        player.Shot("buttons");
        player.Tap("who");
        player.Shot("list");
        player.Tap("Helmo");
        player.Tap("nickname");
        player.Type("!");
        // Choosing Helmo has put "Old Helmo" into the field, and the typed mark follows it.
        player.See("Old Helmo!");
        player.Tap("sound");
        player.Tap("two");
        player.Hold("hold", 1.2f, () => player.Shot("held"));
        player.See("Got ");
        player.SeeNo("Got 1"); // holding the button bought more than one
        player.Shot("switched");
    }

    private static void ShowLists(Player player, GalleryView gallery)
    {
        player.Tap("Lists");
        player.Wait(0.2f);
        player.Shot("list");

        player.Drag("find 3", new Vector2(0, -300)); // a drag may start on a button, and the list stretches past its end
        player.Shot("stretched");
        player.Wait(2);
        player.Drag("find 5", new Vector2(0, 260));
        player.Wait(0.3f);
        player.Shot("running");

        player.Tap("find");
        player.Wait(0.5f);
        // Taken while the list may still be scrolling to row 100.
        player.Shot("on-its-way");
        player.See("No. 100");
        // Each row's button carries its number and scrolls the list to its own row.
        player.Tap("find 101");
        player.Wait(1.2f);
        player.WaitUntil(() => gallery.Scroller.isTargetPartlyVisible(gallery.Row(101)), "row 101");
        player.Tap("end");
        player.See("No. 200");
        player.Drag("offerScroller", new Vector2(-250, 0));
        player.Wait(2);
        player.Shot("end");
    }

    private static void ShowGang(Player player)
    {
        player.Tap("Gang");
        player.Wait(0.2f);
        player.Shot("gang");
        foreach (var act in new[] { "cheer", "scare", "walk" })
        {
            player.Tap(act);
            player.Wait(0.3f);
            player.Shot(act);
        }
    }

    private static void ShowWindows(Player player)
    {
        var screen = player.Stage.Get<Screen>();
        // From 9:16 to a narrower window and then to 3:4. The wide one must come last, as the
        // checks and pictures after the loop need it.
        foreach (var (width, height) in new[] { (720, 1280), (360, 780), (960, 1280) })
        {
            screen.Resize(width, height);
            player.Wait(0.1f);
            player.Shot($"layouts-{width}x{height}");
        }

        player.See("A wide window");
        player.Tap("Buttons");
        player.Shot("buttons-wide");
        player.Tap("Lists");
        player.Shot("lists-wide");
    }
}
