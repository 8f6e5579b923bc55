namespace Tessaro.Core;

/// <summary>A text as it stands, without JSON.</summary>
public sealed class StringFile : SerializedFile<string>
{
    public StringFile() { }

    public StringFile(string directory, string basename)
        : base(directory, basename) { }

    public override bool Save(string data) => TryWrite(() => data);

    protected override string Deserialize(string path) => QuoteCleaner.CleanText(File.ReadAllText(path));

    protected override string BuildData(string data) => data;
}
