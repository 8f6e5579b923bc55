namespace Vantor.ContentTools.Tests;

public sealed class StoryTests : IDisposable
{
    private const string Story = "AssetBundles/_Global/Story/";

    private readonly ChangedContent content = new();

    [Theory]
    [InlineData("Episode1Seq002 | GoalClaimed 0 0", "Episode1Seq002 | GoalClaimed 0 99", "its goal does not exist")]
    [InlineData("Episode1Seq002 | GoalClaimed 0 0", "Episode1Seq002 | GoalClaimed 0", "nothing triggers with")]
    [InlineData("Episode1Seq002 | GoalClaimed 0 0", "Episode1Seq002 | Whenever", "nothing triggers with")]
    [InlineData("Episode1Seq004 | NumGoalsClaimed 11", "Episode1Seq004 | NumGoalsClaimed 99", "so many goals are never needed")]
    [InlineData("SchemeAvailable VantorScheme2", "SchemeAvailable VantorScheme30", "its scheme is not played here")]
    [InlineData("### Episode1Seq002 |", "### Episode1Seq001 |", "exists twice")]
    [InlineData("### Episode2Seq001 | EpisodeStart", "### Episode2Seq001 | ManualTrigger", "needs an opening")]
    [InlineData("### Episode1Seq002 |", "### Scene2 |", "is numbered like")]
    [InlineData("### Episode1Seq002 |", "### Episode1Seq002 -", "doesn't have the form")]
    [InlineData("NumMilestoneClaimed 9", "AscensionAvailable", "an event has no fire")]
    [InlineData(
        "| 2 | Tobrin | Neutral | Ahead | Has a lid. |",
        "| 2 | Helmo | Neutral | Ahead | Has a lid. |",
        "Helmo is not on the stage"
    )]
    [InlineData("Stage: Tobrin left, Pirra right", "Stage: Tobrin left 3-8, Pirra right", "Tobrin is not on the stage")]
    [InlineData("OtherSock front", "LostSock front", "there is no character LostSock")]
    [InlineData("OtherSock front 8-8", "OtherSock front 8-9", "OtherSock can't be there on the pictures 8-9 of 8")]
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
        "Has a lid, and a lid has a handle, and a handle has a hand, and a hand has a glove, and that is it.",
        "more than 90"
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
    [InlineData("story/story.md", "LeanIn, OpenSecondScheme", "LeanIn, OpenThirdScheme", "there is no action OpenThirdScheme")]
    [InlineData("story/story.md", "scene-dumpster-diving", "scene-dumpster-dining", "there is no background")]
    [InlineData(Story + "Backgrounds.xml", "title-Episode4", "title-four", "there is no background title-Episode4")]
    [InlineData(Story + "Actions/ClaimFirstGoal.xml", "claimGoalButton", "claimButtton", "names nothing that exists")]
    [InlineData(Story + "Actions/TakeLunchBox.xml", "Product15", "Product16", "names nothing that exists")]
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
