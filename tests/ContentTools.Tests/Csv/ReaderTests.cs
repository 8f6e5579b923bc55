/*
 * Feeds one-row sheets to the CSV reader and pins down what it returns, reports or throws. A Row
 * takes column paths and cells, both separated by spaces and matched by position, with '-' for an
 * empty cell. Data is what the tests read from, and Problems holds what the read reported. Lists
 * close up over empty cells, but a position without a column ends the read.
 */
using Tessaro.Engine;

namespace Vantor.ContentTools.Tests;

public sealed class ReaderTests
{
    /// <summary>
    /// A range runs from the last empty cell of a gap to the filled cell after it. In "- 1 - - 2"
    /// cells 2 and 3 are empty, which gives 3-4 and not 2-4. A gap at the end has no filled cell
    /// after it and goes unreported.
    /// </summary>
    [Theory]
    [InlineData("3 - 5", "Goal3,Goal5", "1-2")]
    [InlineData("- 4", "Goal4", "0-1")]
    [InlineData("- - 7", "Goal7", "1-2")]
    [InlineData("1 - -", "Goal1", "")]
    [InlineData("- 1 - - 2", "Goal1,Goal2", "0-1 3-4")]
    public void Id_lists_close_their_gaps_and_report_them(string cells, string ids, string ranges)
    {
        var count = cells.Split(' ').Length;
        var row = new Row(string.Join(' ', Enumerable.Range(0, count).Select(i => $"ids/{i}")), cells);

        Assert.Equal(ids, string.Join(',', row.Data.GetIdArray("ids", "Goal")));
        Assert.Equal(
            ranges
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(range => $"[Sheet:ids]GetIdArray() has had null values at {range} there where removed"),
            row.Problems
        );
    }

    [Fact]
    public void Number_lists_mention_every_entry_that_moved_up()
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        var warnings = new List<string>();
        // These warnings come through the stage's log and not through Problems, so the listener
        // must be in place before the read.
        stage.Logged += entry => warnings.Add(entry.Text);

        Assert.Equal([2, 3], new Row("n/0 n/1 n/2", "- 2 3").Data.GetIntArray("n"));
        // The empty n/0 gets no warning itself; 2 and 3, which moved to 0 and 1, get one each
        // under their old positions.
        Assert.Equal(
            [
                "[Sheet:n/1=2] GetIntArray() has had empty value at 1 because it was null",
                "[Sheet:n/2=3] GetIntArray() has had empty value at 2 because it was null",
            ],
            warnings
        );
    }

    [Fact]
    public void A_missing_column_or_position_ends_the_read()
    {
        // Position 1 has no column at all, while id has a column with an empty cell; the two fail
        // differently.
        var row = new Row("ids/0 ids/2 id", "1 2 -").Data;

        Assert.Equal(
            "[Sheet:ids].GetChild() object at key:1 is null",
            Assert.Throws<CSVTreeNullReferenceException>(() => row.GetIdArray("ids", "Goal")).Message
        );
        Assert.Throws<CSVTreeNullReferenceException>(() => row.GetInt("amount"));
        // The path ids has children, so it can't be read as a single number.
        Assert.Equal(
            "[CSVObject:Sheet].GetChild() cast object at key:ids to CSV object typeCSVTreeDataLeaf",
            Assert.Throws<CSVTreeImportException>(() => row.GetInt("ids")).Message
        );
        // Assert.Throws wants the exact type, so a CSVTreeNullReferenceException wouldn't do here.
        Assert.Equal(
            "[CSVObject:Sheet].GetId(string) has a null string at [Sheet:id=], this will cause errors during serialize",
            Assert.Throws<NullReferenceException>(() => row.GetId("id", "Goal")).Message
        );
    }

    [Fact]
    public void A_default_stands_for_whatever_nobody_hears()
    {
        Assert.True(new Row("a", "1").Data.GetBool("b", true));
        Assert.True(new Row("a", "maybe", listens: false).Data.GetBool("a", true));

        // With a listener, the unreadable cell is reported and read as false, and the default of
        // true is not used.
        var heard = new Row("a", "maybe");
        Assert.False(heard.Data.GetBool("a", true));
        Assert.Single(heard.Problems);
    }

    [Fact]
    public void Equal_items_of_a_crate_count_once()
    {
        const string Items =
            "items/0/rewardId items/0/weight items/0/allowAsRandomReward "
            + "items/1/rewardId items/1/weight items/1/allowAsRandomReward";

        var items = new Row(Items, "5 10 true 5 10 true").Data.GetArray<GachaItem, GachaItemCSVTreeDataProvider>("items");

        Assert.Equal("Reward5", Assert.Single(items).rewardId);
    }

    [Fact]
    public void Every_modifier_keeps_its_place_in_the_sheet()
    {
        string Columns(int i) =>
            string.Join(
                ' ',
                new[] { "affectAll", "modifiableId", "modifierCategory", "modifierType", "amounts/0" }.Select(column =>
                    $"m/{i}/{column}"
                )
            );
        // Each modifier takes five cells. The second has only empty ones and drops out; the first
        // and third are equal, yet both stay, with indexes 0 and 2.
        var row = new Row($"{Columns(0)} {Columns(1)} {Columns(2)}", "- 4 PAYOUT Additive 2 - - - - - - 4 PAYOUT Additive 2");

        var modifiers = row.Data.GetModifiers("m", "VantorScheme");

        Assert.Equal([0, 2], modifiers.Select(modifier => modifier.GetIndex()));
        Assert.All(modifiers, modifier => Assert.Equal("VantorScheme4", modifier.modifiableId));
        Assert.Equal("[Sheet:m]GetModifiers() has had null values at 1-2 there where removed", row.Problems.Single());
    }
}
