using System.Globalization;
using Tessaro.Services.Localization;

namespace Vantor.ContentTools;

/// <summary>The languages besides English. Each is a folder of tables, beside those with the English texts.</summary>
public static class Translations
{
    /// <summary>All texts of each language, by its name. Where it lacks one, it has the English text.</summary>
    public static IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Read(ContentBuild build, TextTable english)
    {
        var languages = new SortedDictionary<string, IReadOnlyDictionary<string, string>>(StringComparer.Ordinal);
        var tables = Directory.GetDirectories(Path.Combine(build.ContentFolder, "texts")).SelectMany(TextTable.FilesIn);
        foreach (
            var language in tables
                .GroupBy(LanguageOf)
                .Where(language => language.Key != LocalizationManager.LOCALIZATION_DEFAULT_LIBRARY_NAME)
        )
        {
            var translation = new TextTable(english);
            foreach (var table in language)
                build.Check("translated texts", () => translation.AddTable(table));
            languages[language.Key] = english.Texts.ToDictionary(
                text => text.Key,
                text => translation.Texts.GetValueOrDefault(text.Key) is { Length: > 0 } translated ? translated : text.Value
            );
        }

        return languages;
    }

    /// <summary>"German" for a table in the folder "german", however that is written: some systems don't tell the two apart.</summary>
    private static string LanguageOf(string table) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase(Path.GetFileName(Path.GetDirectoryName(table)!).ToLowerInvariant());
}
