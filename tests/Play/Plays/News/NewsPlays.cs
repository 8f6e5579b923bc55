using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Play;

public static class NewsPlays
{
    [Play("The newest item pops up once after a start, all items can be read later, and a link opens our own page")]
    public static void News(Player player)
    {
        player.Start(Saves.Season8);
        player.Wait(1); // this start's news must not come after the reset
        VantorPlayerPrefs.ResetTitleNewsViewed();
        player.CloseAndRestart();
        player.CheckShapes<TitleNewsDialog>();
        player.Tap("linkButton");
        Assert.EndsWith("/pages/fair", Assert.Single(player.Stage.Get<Device>().OpenedPages), StringComparison.Ordinal);

        player.CloseAndRestart();
        player.Wait(1);
        Assert.False(player.Sees<TitleNewsDialog>());

        OpenNews(player);
        player.Wait(1);
        player.CheckShapes(player.Find("fullScreenStaticHeader"), "fullScreenCloseButton");
        Assert.Equal(3, Pictures(player));
        player.Drag("scroller", new(0, 600));
        player.Shot("older news");
        player.Tap("fullScreenCloseButton");
        player.SeeNo<TitleNewsDialog>();
    }

    [Play("News with a broken body, a missing picture or a hostile address harm nothing")]
    public static void BadNews(Player player)
    {
        player.Start(Saves.Season3);
        Show(player, "{ broken");
        player.CheckShapes<TitleNewsDialog>();
        Assert.True(player.Find("gardener").IsActive);
        player.Escape();

        Show(
            player,
            """{"_message":"Missing","_imageName":"none.png","_buttonURL":"file:///etc/passwd"}""",
            """{"_message":"Elsewhere","_imageName":"../pages/terms","_buttonURL":"javascript:alert(1)","_messageAreaSizeDelta":1e30}""",
            """{"_message":"No picture","_imageName":"news.json"}""",
            """{"_message":"Huge","_imageName":"huge.png"}"""
        );
        player.Shot("bad news");
        Assert.Equal(0, Pictures(player));
        Assert.False(player.Sees<TitleNewsDialogButtonSection>());
        player.Escape();
        player.SeeNo<TitleNewsDialog>();

        player.Server.Recover();
        player.Server.Fail("getTitleNews");
        OpenNews(player);
        player.Wait(8);
        player.Tap("continueButton");
        player.SeeNo<ServiceConnectionErrorDialog>();

        player.Server.Recover();
        player.Server.Delay("getTitleNews", 2);
        OpenNews(player);
        player.Escape();
        player.Wait(3);
        Assert.False(player.Sees<TitleNewsDialog>() || player.Sees<SpinnerBlockerView>(), "Escape gives the news up.");
    }

    [Play("News can ask for more or less room below its text, but the text stays on the paper")]
    public static void NewsHeights(Player player)
    {
        player.Start(Saves.Season3);
        string[] deltas = ["0", "0.5", "-0.1", "-4.5"];
        Show(player, [.. deltas.Select(delta => $$"""{"_message":"News","_messageAreaSizeDelta":{{delta}}}""")]);
        player.Shot("heights");
        var heights = player
            .See<TitleNewsDialog>()
            .Object.GetBelow<TitleNewsDialogMainSection>()
            .Select(section => section.height)
            .ToArray();
        Assert.Equal([50, -10, -12], heights[1..].Select(height => (int)MathF.Round(height - heights[0])));
    }

    [Play("Long news are shown to their last word, and a field without a value counts as left out")]
    public static void LongNews(Player player)
    {
        player.Start(Saves.Season3);
        var story = string.Concat(Enumerable.Repeat("and so on, ", 400));
        Show(player, $$"""{"_message":"{{story}}to the end.","_imageName":null,"_showInPopUp":null}""");
        player.See("to the end.");
        player.Drag("scroller", new(0, 3000));
        player.Shot("long news");
    }

    private static void Show(Player player, params string[] bodies)
    {
        player.SeeNo<TitleNewsDialog>();
        var items = bodies.Select(body => new JsonObject
        {
            ["Id"] = "a",
            ["Time"] = DateTime.UnixEpoch,
            ["Title"] = "a;b",
            ["Body"] = body,
        });
        player.Server.Recover();
        if (bodies.Any(body => body.Contains("huge.png")))
            player.Server.Reply("huge.png", HugePicture());
        player.Server.Reply(
            "getTitleNews",
            new JsonObject
            {
                ["success"] = 1,
                ["serverTime"] = 0,
                ["updateServerTime"] = false,
                ["result"] = new JsonArray([.. items]),
            }.ToJsonString()
        );
        OpenNews(player);
        player.Wait(1);
    }

    private static void OpenNews(Player player)
    {
        if (!player.Sees<SettingsDialog>())
            player.Tap("settingsButton");
        player.Tap("newsButton");
    }

    /// <summary>Small as a file, and too wide as a picture.</summary>
    private static byte[] HugePicture()
    {
        using var bitmap = new SkiaSharp.SKBitmap(9000, 10);
        return bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static int Pictures(Player player) =>
        player.See<TitleNewsDialog>().Object.GetBelow<Sprite>().Count(sprite => sprite.Object.Name == "titleNewsImage");
}
