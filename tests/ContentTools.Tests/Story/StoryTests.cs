using System.Text.RegularExpressions;

namespace Vantor.ContentTools.Tests;

public sealed class StoryTests : IDisposable
{
    private const string Story = "AssetBundles/_Global/Story/";

    private const string Scene = """
        ### Episode1Seq002 | GoalClaimed 0 1 | scene-dumpster-diving
        Stage: Tobrin left, Pirra right (count), OtherSock front 2-2

        | # | who | face | eyes | line |
        |---|---|---|---|---|
        | 1 | Pirra | Worried | Quarter | Why do we call our dumpster Head Office? | television |
        | 2 | Tobrin | Neutral | Ahead | Has a lid. |


        """;

    private readonly ChangedContent content = new();

    /// <summary>One scene is the tests' own, so that the story can be written anew.</summary>
    public StoryTests()
    {
        var story = File.ReadAllText(Path.Combine(Repository.Content, "story/story.md"));
        content.Write("story/story.md", Regex.Replace(story, "### Episode1Seq002 .*?(?=### )", Scene, RegexOptions.Singleline));
    }

    [Fact]
    public void A_scene_becomes_pictures_with_its_actors()
    {
        Assert.True(content.Build().isSuccess);
        var story = ContentFileReader.Read(Path.Combine(content.Output, "plotpoints/plotpoints_episode1.bytes"));

        var scene = Assert.IsType<GoalClaimedPlotpointSequenceData>(story.GetData<VantorPlotpointSequenceData>("Episode1Seq002"));
        Assert.Equal((0, 1, 2), (scene.slotIndex, scene.goalIndex, scene.frameDataIds.Length));

        var second = story.GetData<VantorFrameData>(scene.frameDataIds[1]);
        Assert.Equal((true, false), (story.GetData<VantorFrameData>(scene.frameDataIds[0]).isTVFormat, second.isTVFormat));
        Assert.Equal(
            ("scene-dumpster-diving", "Episode1Seq002Frame02.text"),
            (second.sceneId, second.speechBubbleData.GetTextLocId())
        );
        Assert.Equal(
            [
                "Character3 0 False Neutral Ahead",
                "Character2 2 True Worried Quarter", // the character is silent and keeps the face
                "Character409 3 False Neutral Ahead",
            ],
            second
                .actorDataAssets.Select(actor => actor.renderSettings)
                .Zip(second.actorDataAssets, (pose, actor) =>
                    $"{actor.characterId} {pose.slotIndex} {pose.flipX} {pose.facePose} {pose.pupilsPose}"
                )
        );

        var opening = story.GetData<VantorPlotpointSequenceData>("Episode1Seq001");
        Assert.Equal("title-Episode1", story.GetData<VantorFrameData>(opening.frameDataIds[0]).sceneId);
    }

    [Theory]
    [InlineData("GoalClaimed 0 1", "GoalClaimed 0 99", "its goal does not exist")]
    [InlineData("GoalClaimed 0 1", "GoalClaimed 0", "nothing triggers with")]
    [InlineData("GoalClaimed 0 1", "Whenever", "nothing triggers with")]
    [InlineData("GoalClaimed 0 1", "NumGoalsClaimed 99", "there are not so many goals")]
    [InlineData("GoalClaimed 0 1", "SchemeAvailable VantorScheme30", "its scheme is not played here")]
    [InlineData("### Episode1Seq002 |", "### Episode1Seq001 |", "exists twice")]
    [InlineData("### Episode1Seq002 |", "### Scene2 |", "is numbered like")]
    [InlineData("### Episode1Seq002 |", "### Episode1Seq002 -", "doesn't have the form")]
    [InlineData("NumMilestoneClaimed 9", "AscensionAvailable", "an event has no fire")]
    [InlineData(
        "| 2 | Tobrin | Neutral | Ahead | Has a lid. |",
        "| 2 | Helmo | Neutral | Ahead | Has a lid. |",
        "Helmo is not on the stage"
    )]
    [InlineData("Stage: Tobrin left, Pirra right", "Stage: Tobrin left 1-1, Pirra right", "Tobrin is not on the stage")]
    [InlineData("OtherSock front", "LostSock front", "there is no character LostSock")]
    [InlineData("OtherSock front 2-2", "OtherSock front 2-3", "OtherSock can't be there on the pictures 2-3 of 2")]
    [InlineData("| 2 | Tobrin | Neutral | Ahead | Has a lid. |", "| 2 | Tobrin | Angry | Ahead | Has a lid. |", "the face Angry")]
    [InlineData(
        "| 2 | Tobrin | Neutral | Ahead | Has a lid. |",
        "| 2 | Tobrin | Neutral | Has a lid. |",
        "doesn't have the form"
    )]
    [InlineData(
        "| 2 | Tobrin | Neutral | Ahead | Has a lid. |",
        "| 3 | Tobrin | Neutral | Ahead | Has a lid. |",
        "doesn't have the form"
    )]
    [InlineData(
        "Has a lid.",
        "Has a lid, and a lid has a handle, and a handle has a hand, and a hand has a glove, and a glove has a thumb, and a thumb has a nail, and that is it.",
        "more than 135"
    )]
    public void A_fault_of_the_story_is_named_with_its_line(string old, string text, string named)
    {
        content.Replace("story/story.md", old, text);

        Assert.Matches(
            @"story\.md\(\d+\): error : [^\n]*" + named + @"|EpisodeData\.csv\(\d+\): error : [^\n]*" + named,
            content.Build().Report().ToString()
        );
    }

    [Theory]
    [InlineData("story/story.md", "OpenSecondScheme, LeanIn", "OpenThirdScheme, LeanIn", "there is no action OpenThirdScheme")]
    [InlineData("story/story.md", "scene-dumpster-diving", "scene-dumpster-dining", "there is no background")]
    [InlineData(Story + "Backgrounds.xml", "title-Episode4", "title-four", "there is no background title-Episode4")]
    [InlineData(Story + "Actions/ClaimFirstGoal.xml", "claimGoalButton", "claimButtton", "names nothing that the game uses")]
    [InlineData(Story + "Actions/TakeLunchBox.xml", "Product15", "Product16", "names nothing that the game uses")]
    [InlineData(
        "sheets/VantorContentData.csv",
        "FTUEGachaId,732",
        "FTUEGachaId,",
        "Reward732\" names nothing that the game uses"
    )]
    [InlineData(Story + "Actions/ClaimFirstGoal.xml", "1, 2", "1, 3", "can only undo")]
    [InlineData(Story + "Actions/OfferAutopilot.xml", "FtueEnableAutomationAction", "FtueGiveCurrencyAction", "always fails")]
    public void What_a_scene_points_at_is_checked(string file, string old, string text, string named)
    {
        content.AddViews();
        content.Replace(file, old, text);

        Assert.Contains(named, content.Build().Report().ToString());
    }

    [Theory]
    [InlineData("cards", "Currency301.name,", "Currency301.nam,", "VantorCurrencyData.csv")]
    [InlineData("goals", "Goal.HitBreakpointsGoal.type,", "Goal.HitBreakpoints.type,", "Goal.HitBreakpointsGoal.type is missing")]
    [InlineData("currencies", "Rarity1.name,Common", "Rarity1.name,Common,Rare", "a row is an id and its text")]
    [InlineData("currencies", "Rarity2.name,", "Rarity1.name,", "Rarity1.name: exists twice")]
    [InlineData("currencies", "Rarity1.name,Common", "Rarity1.name,Pr\uFFFDcieux", "Save the table as UTF-8")]
    [InlineData("reminders", "has an idea", "has an \"idea\"", "reminders.csv(6): error : Quotation marks")]
    [InlineData("reminders", "has an idea", "has {} ideas", "reminders.csv(6): error : Reminder.scheme.title: braces")]
    [InlineData("reminders", "Wendel has an idea", "\"Wendel has an idea", "reminders.csv(6): error : Quotation marks")]
    public void A_missing_text_is_named(string table, string old, string text, string named)
    {
        content.Replace($"texts/english/{table}.csv", old, text);

        Assert.Contains(named, content.Build().Report().ToString());
    }

    public void Dispose() => content.Dispose();
}
