namespace Vantor.ContentTools;

/// <summary>A named place in the tree of one row: a cell, or a branch that holds cells.</summary>
public abstract class CSVTreeDataNode
{
    protected HandleCSVWarning? _onImportWarning;

    /// <summary>The data name of the row that the node was made from.</summary>
    public string name { get; internal set; } = "CSVObject";

    /// <summary>The keys from the root to here, the node's own last.</summary>
    public string[] path { get; internal set; } = [];

    public CSVTreeDataBranch? parent { get; private set; }

    internal void Listen(HandleCSVWarning? onImportWarning) => _onImportWarning += onImportWarning;

    internal void AttachTo(CSVTreeDataBranch branch)
    {
        Listen(branch._onImportWarning);
        parent = branch;
    }

    /// <summary>Tells the listeners; without any, the problem is dropped.</summary>
    public void LogImportException(CSVTreeImportException exception) => _onImportWarning?.Invoke(exception);

    public void LogNullRefException(CSVTreeNullReferenceException exception) => throw exception;

    public override string ToString() => $"[{name}:{string.Join('/', path)}]";
}

public interface ICSVParentObject
{
    CSVTreeDataNode GetChild(string key);

    CSVTreeDataNode AddChild(CSVTreeDataNode value, string key);

    bool HasChild(string key);
}

public interface ICSVNullableObject
{
    /// <summary>Nothing is written in the cell, or in any cell below the branch.</summary>
    bool IsNull();
}
