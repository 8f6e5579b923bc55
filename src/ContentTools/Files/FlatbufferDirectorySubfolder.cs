using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>Every content file of a folder. A file's key is its name with the ids' own spelling.</summary>
public sealed class FlatbufferDirectorySubfolder(string directory, string fileName, string jsonName, string dataName)
    : FlatbufferDirectoryItemBase(directory, fileName, jsonName)
{
    public override JsonNode GetBase64InJsonObject()
    {
        var files = new JsonObject();
        foreach (var file in Files())
            files[KeyOf(file)] = GetFileAsBase64(file);
        return files;
    }

    public override Dictionary<string, byte[]> GetByteData() => Files().ToDictionary(KeyOf, File.ReadAllBytes);

    private IEnumerable<string> Files() => Directory.GetFiles(Folder, "*" + Ending).Order(StringComparer.Ordinal);

    private string KeyOf(string file) => Path.GetFileNameWithoutExtension(file).Replace(FileName, dataName);
}
