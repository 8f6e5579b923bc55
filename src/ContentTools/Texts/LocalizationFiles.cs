using System.Xml.Linq;
using Tessaro.Services.Localization;

namespace Vantor.ContentTools;

/// <summary>
/// Writes the languages as assets, to be packed like any other. The program starts with one set that ships with it and
/// goes on with the set of the bundles, which may be newer.
/// </summary>
public static class LocalizationFiles
{
    private const string Language = "English";

    private static readonly string[] Folders = ["_Global/CoreData/Localization", "Startup/Localization"];

    public static void Write(ContentBuild build)
    {
        var library = new XElement(
            nameof(LocalizationLibrary),
            new XAttribute("displayName", Language),
            build.Texts.Select(text => new XElement("entry", new XAttribute("id", text.Key), new XAttribute("text", text.Value)))
        );
        var languages = new XElement(
            nameof(LocalizationMetaData),
            new XAttribute("libraries", Language),
            new XAttribute("displayNames", Language)
        );
        foreach (var folder in Folders)
        {
            build.MakeAsset($"{folder}/{Language}.xml", library.ToString());
            build.MakeAsset($"{folder}/{Path.ChangeExtension(LocalizationMetaData.FILENAME, ".xml")}", languages.ToString());
        }
    }
}
