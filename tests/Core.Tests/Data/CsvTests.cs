namespace Tessaro.Core.Tests;

public sealed class CsvTests
{
    [Theory]
    [InlineData("a,b,c\r\nd\n", "a|b|c/d")]
    [InlineData("a,\"b,\nc\",d", "a|b,\nc|d")]
    [InlineData("\"say \"\"hi\"\"\",x\"y,\"z", "say \"hi\"|xy,z")]
    [InlineData("a\n\nb", "a//b")]
    [InlineData("a,", "a")]
    [InlineData("a,\"b\"", "a|b")]
    public void Rows_are_read_with_their_quotes(string table, string rows)
    {
        var read = new List<string>();
        var reader = CSVReader.OfText(table);
        reader.ReadRemainingRows(row => read.Add(string.Join('|', row)));

        Assert.Equal(rows, string.Join('/', read));
        Assert.Null(reader.ReadNextRow());
    }
}
