/*
 * Pairs library names with display names in two parallel lists, where an index found in one is
 * used in the other; the constructor fills both from the same libraries in the same order.
 */
using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>The languages that there are, with the names under which players choose them.</summary>
[Authored]
public sealed class LocalizationMetaData : DataAsset
{
    public const string FILENAME = "LocalizationMetaData.asset";

    [Authored("libraries")]
    private List<string> _libraries = [];

    [Authored("displayNames")]
    private List<string> _displayNames = [];

    public LocalizationMetaData() { }

    public LocalizationMetaData(params IEnumerable<LocalizationLibrary> libraries)
    {
        _libraries = [.. libraries.Select(library => library.name)];
        _displayNames = [.. libraries.Select(library => library.displayName)];
    }

    public IReadOnlyList<string> libraries => _libraries;

    /// <summary>In the order of <see cref="libraries"/>.</summary>
    public IReadOnlyList<string> displayNames => _displayNames;

    /// <summary>
    /// An unknown name has index -1, for which ElementAtOrDefault returns null; of equal names the
    /// first counts.
    /// </summary>
    public string? GetDisplayName(string library) => _displayNames.ElementAtOrDefault(_libraries.IndexOf(library));

    public string? GetLibrary(string displayName) => _libraries.ElementAtOrDefault(_displayNames.IndexOf(displayName));
}
