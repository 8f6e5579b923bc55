using System.Security.Cryptography;

namespace Tessaro.Engine;

/// <summary>The 128-bit hash of a bundle, by which a changed one is told from a cached one.</summary>
[Authored]
public sealed class BundleHash
{
    public string name = null!;

    public string hash = null!;

    /// <summary>Tells contents apart and finds damage, but doesn't protect against deliberate changes.</summary>
    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <inheritdoc cref="Of(ReadOnlySpan{byte})"/>
    public static string Of(Stream bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}
