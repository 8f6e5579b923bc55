using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

public sealed class FlatbufferDirectoryFile(string directory, string fileName, string jsonName)
    : FlatbufferDirectoryItemBase(directory, fileName, jsonName)
{
    private string FilePath => Folder + FileName + Ending;

    public override JsonNode GetBase64InJsonObject() => JsonValue.Create(GetFileAsBase64(FilePath));

    public override Dictionary<string, byte[]> GetByteData() => new() { [FileName] = File.ReadAllBytes(FilePath) };
}
