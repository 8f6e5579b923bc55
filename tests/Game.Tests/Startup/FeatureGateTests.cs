namespace Vantor.Tests;

public sealed class FeatureGateTests
{
    private readonly TestSeason game = new();

    [Theory]
    [InlineData("VantorContent2", false, "", true, -1)]
    [InlineData("VantorContent1", true, "", true, -1)]
    [InlineData("VantorContent1", false, "", false, -1)]
    [InlineData("VantorContent1", true, "Episode1", false, 1)]
    [InlineData("VantorContent1", false, "Episode1", false, 1)]
    [InlineData("VantorContent1", true, "Episode99", false, 0)]
    public void A_feature_is_open_unless_a_gate_of_this_content_says_otherwise(
        string contentId,
        bool isEnabled,
        string requiredEpisodeId,
        bool isOpen,
        int requiredEpisode
    )
    {
        game.Records.AddData(
            "Gate",
            new FeatureGateData("Gate", "", contentId, requiredEpisodeId, FeatureName.BuyCurrency, isEnabled)
        );

        Assert.Equal(isOpen, VantorConfig.IsFeatureEnabled(game.Player, game.Records, FeatureName.BuyCurrency));
        Assert.Equal(
            isEnabled || contentId != "VantorContent1",
            VantorConfig.IsFeatureEnabled(game.Player, game.Records, FeatureName.BuyCurrency, true)
        );
        Assert.Equal(requiredEpisode, VantorConfig.GetFeatureRequiredEpisode(game.Player, game.Records, FeatureName.BuyCurrency));
        Assert.True(VantorConfig.IsFeatureEnabled(game.Player, game.Records, FeatureName.SellCards));
    }
}
