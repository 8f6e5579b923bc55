namespace Vantor.ContentTools;

public interface ICSVParentObject
{
    CSVTreeDataNode GetChild(string key);

    CSVTreeDataNode AddChild(CSVTreeDataNode value, string key);

    bool HasChild(string key);
}
