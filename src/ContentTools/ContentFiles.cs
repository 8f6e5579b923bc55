namespace Vantor.ContentTools;

/// <summary>Reads sheets, texts and story, checks them, and writes the content files.</summary>
public sealed class ContentFiles : IBuildStep
{
    public void Run(ContentBuild build)
    {
        var sheets = new SheetFolder(build);
        foreach (var row in sheets.Rows) build.Records.AddData(row.Record.id, row.Record, row.Record.GetType());
        if (!build.Report.isSuccess) return; // rules follow references, which may be broken

        ContentRules.Check(build, new ContentWorld(build.Records, sheets));
    }
}
