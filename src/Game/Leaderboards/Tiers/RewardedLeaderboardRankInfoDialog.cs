using Tessaro.Engine;
using Tessaro.Services.Localization;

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
        AddSection<RewardedLeaderboardGenericTextSection>()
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
        var tiers = leaderboardData.leaderboardTiersData.GetTierRomanIntervalsForConfig(config);
        foreach (var (bar, colours) in headerImageBars.Zip(data.BarColors.TakeLast(tiers.Count)))
            bar.Tint(colours);
        foreach (var (bar, tier) in headerImageBars.Zip(tiers))
            bar.Show(tier);
        foreach (var bar in headerImageBars.Skip(tiers.Count))
            bar.Object.IsActiveSelf = false;
    }
}

[Authored]
public sealed class RewardedLeaderboardRankInfoDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString leaderboardRanksTitleHeaderText = null!;
    public LocalizableString headerA = null!;
    public LocalizableString headerB = null!;
    public LocalizableString descriptionA = null!;
    public LocalizableString descriptionB = null!;
    public Colour titleColor = Colour.White;
    public Colour subheadingColor = Colour.White;
    public Colour subtextColor = Colour.White;
    public Colour rookieBarTabColor = new(0.5f, 0.5f, 0.5f, 1);
    public Colour rookieBarColor = new(0.5f, 0.5f, 0.5f, 1);
    public Colour bronzeBarTabColor = Colour.White;
    public Colour bronzeBarColor = Colour.White;
    public Colour silverBarTabColor = Colour.White;
    public Colour silverBarColor = Colour.White;
    public Colour goldBarTabColor = Colour.White;
    public Colour goldBarColor = Colour.White;
    public Colour platinumBarTabColor = Colour.White;
    public Colour platinumBarColor = Colour.White;
    public Colour subheaderTitlePanelColor = Colour.White;
    public Colour subheaderBodyPanelColor = Colour.White;

    /// <summary>The highest tier first.</summary>
    public (Colour Tab, Colour Body)[] BarColors =>
        [
            (platinumBarTabColor, platinumBarColor),
            (goldBarTabColor, goldBarColor),
            (silverBarTabColor, silverBarColor),
            (bronzeBarTabColor, bronzeBarColor),
            (rookieBarTabColor, rookieBarColor),
        ];
}

/// <summary>One step of the staircase of tiers.</summary>
public sealed class TierBarView : Component
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Sprite barTab = null!;

    [Authored]
    private Sprite barBody = null!;

    [Authored]
    private Label tierName = null!;

    [Authored]
    private Label tierRomanInterval = null!;

    public void Show(LeaderboardTiersData.LeaderboardTierRankInfo tier) =>
        (icon.Picture, tierName.Text, tierRomanInterval.Text) = (tier.tierSprite, tier.tierName, tier.tierRomanInterval);

    public void Tint((Colour Tab, Colour Body) colours) => (barTab.Colour, barBody.Colour) = colours;
}

/// <summary>A text on a panel under a heading. It is as high as the text needs.</summary>
public sealed class RewardedLeaderboardGenericTextSection : GenericDialogSectionBase
{
    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Label text = null!;

    [Authored]
    private Sprite headerPanel = null!;

    [Authored]
    private Sprite panel = null!;

    public void Init(
        string header,
        string text,
        Colour headerColor,
        Colour textColor,
        Colour headerPanelTint,
        Colour subPanelTint,
        float paddingAroundText
    )
    {
        (headerPanel.Colour, panel.Colour) = (headerPanelTint, subPanelTint);
        (headerLabel.Text, headerLabel.Colour) = (header, headerColor);
        (this.text.Text, this.text.Colour) = (text, textColor);
        height = this.text.PreferredHeight + 2 * paddingAroundText;
    }
}

[Authored]
public sealed class RewardedLeaderboardGenericTextSectionData : ViewDataTemplate;
