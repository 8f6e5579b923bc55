using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class SocialRewardTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly TestSeason game = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Following_a_page_pays_once()
    {
        var page = Page("https://example.com/alley");
        Assert.True(FreeEggsUtils.AreFreeEggsAvailable(game.Rewards, game.Records));

        FreeEggsUtils.Follow(page, game.Player);
        Assert.Equal(
            (page.url, page.id),
            (stage.Get<Device>().OpenedPages.Single(), VantorPlayerPrefs.GetSocialRewardRequested())
        );

        var flights = 0;
        var before = game.Amount(TestSeason.Beer);
        for (var tap = 0; tap < 2; tap++)
            game.Queue.QueueAction(
                new ClaimSocialRewardAction(game.Timer, game.Rewards, game.Currencies, game.Player, page, _ => flights++)
            );
        Assert.Equal((before + 5, 1, ""), (game.Amount(TestSeason.Beer), flights, VantorPlayerPrefs.GetSocialRewardRequested()));

        FreeEggsUtils.Follow(page, game.Player); // a second visit is allowed, but pays nothing
        Assert.Equal((2, ""), (stage.Get<Device>().OpenedPages.Count, VantorPlayerPrefs.GetSocialRewardRequested()));
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("mailto:somebody")]
    [InlineData("alley")]
    public void Only_web_pages_are_opened(string url)
    {
        FreeEggsUtils.Follow(Page(url), game.Player);
        Assert.Equal((0, ""), (stage.Get<Device>().OpenedPages.Count, VantorPlayerPrefs.GetSocialRewardRequested()));
    }

    private SocialRewardData Page(string url)
    {
        var page = new SocialRewardData
        {
            id = "SocialReward1",
            rewardId = "FiveBeers",
            url = url,
        };
        game.Records.AddData(page.id, page);
        return page;
    }
}
