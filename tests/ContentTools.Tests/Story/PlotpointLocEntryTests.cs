namespace Vantor.ContentTools.Tests;

public sealed class PlotpointLocEntryTests
{
    private const string NoOther = ",,,,,,,,";

    [Theory]
    [InlineData("\"Wait, he said \"\"no\"\"\"", "Wait, he said \"no\"")]
    [InlineData("Line one\\nLine two", "Line one\nLine two")]
    [InlineData("trailing   ", "trailing")]
    [InlineData("‘Brenda’ … “ours”", "'Brenda' ... \"ours\"")]
    public void A_cell_reads_as_the_game_shows_it(string cell, string text)
    {
        var entry = new PlotpointLocEntry($"note,Episode1.text,{cell},{NoOther}");

        Assert.Equal(text, entry.GetText(0));
        Assert.True(entry.IsExportable);
        Assert.Equal(text, new PlotpointLocEntry(entry.GetCSVString()).GetText(0));
    }

    [Fact]
    public void A_line_is_written_quoted()
    {
        var entry = new PlotpointLocEntry("a1", "He said \"no\"\nTwice  ", "");
        entry.UpdateText(2, "“Nein” ");

        Assert.Equal(
            ",a1,\"He said \"\"no\"\"\\nTwice\",\"\",\"\"\"Nein\"\"\",\"\",\"\",\"\",\"\",\"\",\"\",\"\"",
            entry.GetCSVString()
        );
    }

    [Theory]
    [InlineData("n,id,text,,,,,,,,", true, false, false)] // one cell short: filled up
    [InlineData("n,id,text,,,,,,,,,,", false, true, false)] // one too many
    [InlineData("n,id,,,,,,,,,,", false, false, true)]
    [InlineData("", false, true, false)]
    [InlineData("n,id,,,,,,,,,,\"", false, true, false)]
    public void Only_a_sound_line_is_exported(string line, bool exportable, bool invalid, bool empty)
    {
        var entry = new PlotpointLocEntry(line);

        Assert.Equal((exportable, invalid, empty), (entry.IsExportable, entry.isInvalid, entry.isEmpty));
        Assert.Equal(invalid, entry.texts is null);
    }
}
