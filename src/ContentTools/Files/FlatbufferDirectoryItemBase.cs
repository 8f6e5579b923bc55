using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>One part of a folder of content files.</summary>
public abstract class FlatbufferDirectoryItemBase(string directory, string fileName, string jsonName)
{
    protected const string Ending = ".bytes";

    public string jsonName { get; } = jsonName;

    public bool isIncluded { get; set; } = true;

    protected string Folder { get; } = directory;

    protected string FileName { get; } = fileName;

    public static string GetFileAsBase64(string filePath) => Convert.ToBase64String(File.ReadAllBytes(filePath));

    public abstract JsonNode GetBase64InJsonObject();

    /// <summary>The files' bytes by their keys.</summary>
    public abstract Dictionary<string, byte[]> GetByteData();
}
