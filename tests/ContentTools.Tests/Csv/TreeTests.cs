using System.Globalization;

namespace Vantor.ContentTools.Tests;

public sealed class TreeTests
{
    [Fact]
    public void Header_paths_become_branches()
    {
        var row = new Row("id amounts/0 amounts/1", "7 - 3").Data;

        var amounts = (CSVTreeDataBranch)row.GetChild("amounts");
        Assert.Equal("[CSVObject:Sheet]", row.ToString());
        Assert.Equal("[Sheet:amounts]", amounts.ToString());
        Assert.Equal(2, amounts.length);
        Assert.True(amounts.IsNull("0"));
        Assert.False(amounts.IsNull() || row.IsNull());
        Assert.Equal("[Sheet:amounts/1=3]", amounts.GetChild("1").ToString());
    }

    [Fact]
    public void A_branch_of_empty_cells_is_null_but_counts_them()
    {
        var amounts = (CSVTreeDataBranch)new Row("amounts/0 amounts/1", "- -").Data.GetChild("amounts");

        Assert.True(amounts.IsNull());
        Assert.Equal(2, amounts.length);
    }

    [Theory]
    [InlineData("", null)]
    [InlineData(" ", null)]
    [InlineData("  ", "  ")]
    [InlineData(" a ", " a ")]
    public void Only_nothing_and_one_blank_are_empty(string cell, string? expected)
    {
        var definition = new CSVDataTreeDefinition();
        definition.Import(["Sheet", "a"], ["x", cell]);

        Assert.Equal(expected, definition.data.GetString("a"));
    }

    [Fact]
    public void A_path_that_is_taken_keeps_what_it_holds()
    {
        Assert.Equal("1", new Row("a a", "1 2").Data.GetString("a"));
        Assert.IsType<CSVTreeDataBranch>(new Row("a/b a", "1 2").Data.GetChild("a"));
        Assert.Throws<InvalidCastException>(() => new Row("a a/b", "1 2"));
    }

    [Fact]
    public void Cells_beyond_the_header_are_lost_with_a_report_only()
    {
        var row = new Row("a", "1 2 3");

        Assert.Equal("1", row.Data.GetString("a"));
        Assert.Equal(
            "CSVData header: defines 2 columns but data has 4 the following data will be lost: 2,3",
            row.Problems.Single()
        );
        Assert.Throws<CSVTreeImportException>(() => new Row("a", "1 2 3", listens: false));
        Assert.False(new Row("a b", "1").Data.HasChild("b"));
    }

    public static TheoryData<string, string, object, string> Conversions =>
        new()
        {
            { "bool", "TRUE", true, "" },
            { "bool", "0", false, "" },
            { "bool", "yes", false, "[Sheet:a=yes]AsBool() value yes set to false due formatting issue" },
            { "int", " -12 ", -12, "" },
            { "int", "-", 0, "" },
            { "int", "1.5", 0, "AsInt() Set csv value [Sheet:a=1.5] : 1.5 to 0 due to FormatException: " },
            { "long", "-", 0L, "[Sheet:a=]AsLong() value  0 due to null" },
            { "long", "x", 0L, "[Sheet:a=x]AsLong() value x 0 due to formatting issue " },
            { "float", "-", 0f, "[Sheet:a=]AsFloat() value  0 due to null" },
            { "double", "1,234.5e2", 123450.0, "" },
        };

    [Theory]
    [MemberData(nameof(Conversions))]
    public void Cells_convert_or_report(string type, string cell, object expected, string problem)
    {
        var problems = new List<string>();
        var definition = new CSVDataTreeDefinition { OnCSVWarning = warning => problems.Add(warning.Message) };
        definition.Import(["Sheet", "a"], ["x", cell == "-" ? "" : cell]);
        var leaf = (CSVTreeDataLeaf)definition.data.GetChild("a");

        object value = type switch
        {
            "bool" => leaf.AsBool(),
            "int" => leaf.AsInt(),
            "long" => leaf.AsLong(),
            "float" => leaf.AsFloat(),
            _ => leaf.AsDouble(),
        };

        Assert.Equal(expected, value);
        Assert.Equal(problem, string.Concat(problems));
    }

    [Fact]
    public void Numbers_mean_the_same_on_every_machine()
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("de-DE");
            Assert.Equal(1.5, new Row("a", "1.5").Data.GetDouble("a"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void Commas_may_group_thousands() => Assert.Equal(-1_234_567.5, new Row("a", "-1,234,567.5").Data.GetDouble("a"));

    [Fact]
    public void What_is_out_of_range_is_thrown()
    {
        var row = new Row("a b c", "3000000000 1e999 1e99").Data;

        Assert.Throws<OverflowException>(() => row.GetInt("a"));
        Assert.Throws<OverflowException>(() => row.GetDouble("b"));
        Assert.Throws<OverflowException>(() => ((CSVTreeDataLeaf)row.GetChild("c")).AsFloat());
    }

    [Theory]
    [InlineData("multiplicative", ModifierType.Multiplicative)]
    [InlineData("0", ModifierType.Additive)]
    public void Members_are_found_by_name_or_number(string cell, ModifierType expected) =>
        Assert.Equal(expected, new Row("a", cell).Data.GetEnum<ModifierType>("a"));

    [Theory]
    [InlineData(
        "Both",
        "AsEnum() couldn't parse [Sheet:a=Both] : Both as enum ModifierType expected 0=Additive,1=Multiplicative"
    )]
    [InlineData("7", "AsEnum() couldn't parse [Sheet:a=7] : 7 as enum ModifierType expected 0=Additive,1=Multiplicative")]
    [InlineData(
        "-",
        "AsEnum() couldn't parse [Sheet:a=] :  is empty string, expected values for ModifierType are 0=Additive,1=Multiplicative"
    )]
    public void An_unknown_member_is_thrown(string cell, string message) =>
        Assert.Equal(
            message,
            Assert.Throws<CSVTreeImportException>(() => new Row("a", cell).Data.GetEnum<ModifierType>("a")).Message
        );
}
