using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class TipTests
{
    [Theory]
    [InlineData("", "")]
    [InlineData("tips='a'", "aaaaaa")]
    [InlineData("tips='a, b'", "ababab|bababa")]
    public void A_tip_is_repeated_only_where_there_is_no_other(string tips, string expected)
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Add("Tips.xml", $"<EmbeddedLocalizationConfig {tips}/>");
        var config = library.Find<EmbeddedLocalizationConfig>("Tips")!;

        var drawn = string.Concat(Enumerable.Range(0, 6).Select(_ => config.GetTip()?.guid));

        Assert.Contains(drawn, expected.Split('|'));
    }
}
