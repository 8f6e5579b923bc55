using System.Xml.Linq;
using Tessaro.Services.Localization;

namespace Vantor.ContentTools;

/// <summary>
/// Writes the languages as assets, to be packed like any other. The program starts with one set that ships with it and
/// goes on with the set of the bundles, which may be newer.
/// </summary>
public static class LocalizationFiles
{
    private static readonly string[] Folders = ["_Global/CoreData/Localization", "Startup/Localization"];

    public static void Write(ContentBuild build)
    {
        var languages = build
            .Translations.Prepend(new(LocalizationManager.LOCALIZATION_DEFAULT_LIBRARY_NAME, build.Texts))
            .ToList();
        var metaData = new XElement(
            nameof(LocalizationMetaData),
            languages.Select(language => new XElement("libraries", new XAttribute("value", language.Key))),
            languages.Select(language => new XElement("displayNames", new XAttribute("value", language.Key)))
        );
        foreach (var folder in Folders)
        {
            build.MakeAsset($"{folder}/{Path.ChangeExtension(LocalizationMetaData.FILENAME, ".xml")}", metaData.ToString());
            foreach (var (name, texts) in languages)
                build.MakeAsset($"{folder}/{name}.xml", LibraryOf(name, texts).ToString());
        }
    }

    private static XElement LibraryOf(string language, IReadOnlyDictionary<string, string> texts) =>
        new(
            nameof(LocalizationLibrary),
            new XAttribute("displayName", language),
            texts.Select(text => new XElement("entry", new XAttribute("id", text.Key), new XAttribute("text", text.Value)))
        );
}
