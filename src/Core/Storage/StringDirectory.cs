namespace Tessaro.Core;

/// <summary>A folder of texts.</summary>
public sealed class StringDirectory(string path) : SerializedDirectory<StringFile, string>(path);
