using System.Text;

namespace Tessaro.Engine;

/// <summary>Files that exist only as texts in memory.</summary>
internal sealed class TextFiles : IBundleFiles
{
    private readonly Dictionary<string, string> texts = [];

    public void Set(string file, string text) => texts[file] = text;

    public byte[] Read(string file) => Encoding.UTF8.GetBytes(texts[file]);

    public void Dispose() { }
}
