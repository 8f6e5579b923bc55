namespace Vantor.ContentTools.Tests;

/// <summary>A row of a small sheet, written as header and cells with blanks between them; "-" is an empty cell.</summary>
internal sealed class Row
{
    public const string Name = "Sheet";

    private readonly CSVDataTreeDefinition definition = new();

    public Row(string header, string cells, bool listens = true)
    {
        if (listens)
            definition.OnCSVWarning = problem => Problems.Add(problem.Message);
        definition.Import([Name, .. header.Split(' ')], ["x", .. cells.Split(' ').Select(cell => cell == "-" ? "" : cell)]);
    }

    public List<string> Problems { get; } = [];

    public CSVTreeDataBranch Data => definition.data;
}
