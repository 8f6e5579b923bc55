using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows the tiers as a staircase, and explains how players climb and fall.</summary>
public sealed class RewardedLeaderboardRankInfoDialog : FullScreenLeaderboardPage
{
    /// <summary>A section's heading stands in the space above it, and its flags hang into the space below.</summary>
    private const float topPadding = 70;
    private const float bottomPadding = 103;
    private const float betweenPadding = 50;

    /// <summary>The highest tier first.</summary>
    [Authored]
    private List<TierBarView> headerImageBars = [];

    public void Init(ScreenServices services, LeaderboardConfig leaderboardConfig)
    {
        var data = services.viewDataManager.Get<RewardedLeaderboardRankInfoDialogData>();
        Init(services, data.leaderboardRanksTitleHeaderText);
        headerTitle.Colour = data.titleColor;
        ConfigureHeaderData(data, leaderboardConfig);

        AddSpacer(topPadding);
        CreateInfoSection(data, data.headerA, data.descriptionA);
        AddSpacer(bottomPadding + betweenPadding);
        CreateInfoSection(data, data.headerB, data.descriptionB);
        AddSpacer(bottomPadding);
        FinalizeSections();
    }

    private void CreateInfoSection(RewardedLeaderboardRankInfoDialogData data, string header, string description) =>
        AddSection<RewardedLeaderboardGenericTextSection, RewardedLeaderboardGenericTextSectionData>()
            .Init(
                header,
                description,
                data.subheadingColor,
                data.subtextColor,
                data.subheaderTitlePanelColor,
                data.subheaderBodyPanelColor,
                paddingAroundText: 20
            );

    private void ConfigureHeaderData(RewardedLeaderboardRankInfoDialogData data, LeaderboardConfig config)
    {
        foreach (var (bar, colours) in headerImageBars.Zip(data.BarColors))
            bar.Tint(colours);
        foreach (
            var (bar, tier) in headerImageBars.Zip(leaderboardData.leaderboardTiersData.GetTierRomanIntervalsForConfig(config))
        )
            bar.Show(tier);
    }
}
