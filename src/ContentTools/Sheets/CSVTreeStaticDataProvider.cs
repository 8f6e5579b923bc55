namespace Vantor.ContentTools;

/// <summary>The reader of a record that has an id.</summary>
public abstract class CSVTreeStaticDataProvider<T>(params Column[] columns)
    : CSVTreeDataProvider<T>(columns),
        IStaticDataProvider<IStaticData>
    where T : IStaticData
{
    IStaticData IStaticDataProvider<IStaticData>.ReadData(CSVTreeDataBranch data) => ReadData(data);
}
