namespace Vantor.Play;

public static class ShowcasePlay
{
    [Play("The gang in its alley, listening to what is tapped")]
    public static void Showcase(Player player)
    {
        Desktop.Showcase.Open(player.Stage);
        player.See("Alley");
        player.Shot("standing");

        player.Tap("cheer");
        player.Wait(0.2f);
        player.Shot("happy");

        player.Tap("who");
        player.Shot("list");
        player.Tap("Vesk");
        player.Tap("scare");
        player.Wait(1);
        player.Shot("one-is-worried");

        player.Tap("name");
        player.Type("Fox & <b>Co");
        player.Shot("typing");
        player.Press(Tessaro.Engine.Key.Enter);
        player.See("Fox & <b>Co");

        player.Wait(12);
        player.Tap("collect");
        player.See("10 coins");
        player.Tap("who");
        player.Tap("Everybody");
        player.Tap("walk");
        player.Wait(0.3f);
        player.Shot("walking");
    }
}
