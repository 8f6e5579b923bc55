using System.IO.Enumeration;

namespace Vantor.ContentTools;

/// <summary>Loads content files by themselves. What a file holds follows from its name.</summary>
public static class ContentFileReader
{
    public static IDataManager Read(string file) => Read(file, File.ReadAllBytes(file));

    /// <summary>The records that the bytes of a file bring.</summary>
    /// <exception cref="ContentFileException">The file is damaged, or its name is that of no content file.</exception>
    public static IDataManager Read(string file, byte[] bytes)
    {
        var kind = Array.Find(ContentFileKind.All, kind => HasNameOf(kind, Path.GetFileName(file)))
            ?? throw new ContentFileException($"{file} doesn't have the name of a content file");

        var manager = FlatBufferContentManager.WithoutRecords();
        manager.Load(kind, bytes);
        return manager.dataManager;
    }

    private static bool HasNameOf(ContentFileKind kind, string fileName) =>
        FileSystemName.MatchesSimpleExpression(Path.GetFileName(kind.NameOf("*")), fileName);
}
