namespace Tessaro.Core;

/// <summary>A folder of texts.</summary>
public sealed class StringDirectory : SerializedDirectory<StringFile, string>
{
    public StringDirectory(string path)
        : base(path) { }

    private StringDirectory(SerializedDirectory<StringFile, string> stored)
        : base(stored) { }

    public static new StringDirectory GetInstance(string directory) =>
        new(SerializedDirectory<StringFile, string>.GetInstance(directory));
}
