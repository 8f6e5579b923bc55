using System.Globalization;
using Tessaro.Core;

namespace Vantor;

/// <summary>An A/B test: the address of its bundle, and when it ends, in Unix seconds. As a comparer, it goes by the address alone.</summary>
public readonly record struct ABTestArgs(string url, long timeout) : IEqualityComparer<ABTestArgs>
{
    public const string SEPARATOR = "||";

    public string Serialized => string.Create(CultureInfo.InvariantCulture, $"{url}{SEPARATOR}{timeout}");

    /// <summary>The last element of the address, under which the bundle is kept on the device.</summary>
    public string FileName => url[(url.LastIndexOf('/') + 1)..];

    /// <summary>The address comes from a server, so it must neither lead out of the tests' folder nor break their list.</summary>
    public bool IsSafeToStore =>
        FileName.Length > 0
        && FileName.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_')
        && !url.Any(letter => char.IsControl(letter) || letter == '|');

    public bool IsOver => DeviceTime.UtcNow.ToUnixSeconds() >= timeout;

    /// <summary>A line without a readable end time is a test that is over.</summary>
    public static ABTestArgs Deserialized(string line)
    {
        var parts = line.Split(SEPARATOR);
        return new(parts[0], long.TryParse(parts.ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var end) ? end : 0);
    }

    public bool Equals(ABTestArgs one, ABTestArgs other) => one.url == other.url;

    public int GetHashCode(ABTestArgs test) => test.url.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => $"[ABTestArgs: url={url}, timeout={timeout}]";
}
