using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// The file <see cref="FileName"/> of the asset folder: how pictures stretch, and which ones are made of others.
/// </summary>
public sealed class PictureSettings
{
    public const string FileName = "pictures.xml";

    /// <summary>What each element can have. The attributes of "colours" are the ids of shapes.</summary>
    private static readonly Dictionary<string, string[]> Attributes = new()
    {
        ["stretch"] = ["insets", "pictures"],
        ["picture"] = ["name", "for", "size"],
        ["layer"] = ["art", "scale", "at", "colours", "without"],
    };

    private readonly string path;
    private readonly XElement root;
    private readonly Dictionary<string, float[]> stretches = [];

    public PictureSettings(string folder)
    {
        path = Path.Combine(folder, FileName);
        root = File.Exists(path) ? Load(path) : new XElement("pictures");
        foreach (var element in root.Descendants().Where(element => element.Name != "colours"))
            CheckNames(element);

        foreach (var element in root.Elements("stretch"))
        {
            var insets = Numbers(element, "insets", 4);
            foreach (var name in List(element, "pictures"))
                stretches[name] = insets;
        }
    }

    /// <summary>Left, top, right, bottom in layout units; nothing for a picture that is scaled as a whole.</summary>
    public IReadOnlyList<float> InsetsOf(string picture) => stretches.GetValueOrDefault(picture) ?? [];

    /// <summary>
    /// The pictures made of others. One with a star in its name is made several times: with each word of <c>for</c> in place of
    /// the star. Without a <c>for</c>, the words come from the drawings whose names fit a layer's name with a star.
    /// </summary>
    /// <param name="drawings">By their asset names.</param>
    public IEnumerable<(string Name, Drawing Drawing)> Make(IReadOnlyDictionary<string, Drawing> drawings)
    {
        var byName = drawings.ToLookup(drawing => Path.GetFileNameWithoutExtension(drawing.Key), drawing => drawing.Value);
        foreach (var element in root.Elements("picture"))
        {
            foreach (var (word, inArt) in WordsOf(element, byName))
            {
                var layers = element.Elements("layer").Select(layer => ReadLayer(layer, word, inArt, byName)).ToList();
                if (layers.Count == 0)
                    throw Fault(element, "A picture that is made of others needs a layer.");

                var size = element.Attribute("size") is null
                    ? layers[0].Drawing.Size * layers[0].Scale
                    : new(Numbers(element, "size", 2));
                yield return (Text(element, "name").Replace("*", word), new Drawing(size, layers));
            }
        }
    }

    /// <param name="pictures">The asset names of all there are.</param>
    public void CheckStretches(IEnumerable<string> pictures)
    {
        var known = pictures.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        foreach (var element in root.Elements("stretch"))
        {
            if (List(element, "pictures").FirstOrDefault(name => !known.Contains(name)) is { } unknown)
                throw Fault(element, $"There is no picture \"{unknown}\".");
        }
    }

    /// <summary>A misspelt name would only leave something out, and nobody would notice.</summary>
    private void CheckNames(XElement element)
    {
        if (!Attributes.TryGetValue(element.Name.LocalName, out var known))
            throw Fault(element, $"There is no <{element.Name}>, only {string.Join(", ", Attributes.Keys)} and colours.");

        if (element.Attributes().FirstOrDefault(attribute => !known.Contains(attribute.Name.LocalName)) is { } unknown)
            throw Fault(element, $"<{element.Name}> has no {unknown.Name}, only {string.Join(", ", known)}.");
    }

    private DrawingLayer ReadLayer(XElement layer, string word, string inArt, ILookup<string, Drawing> drawings)
    {
        var name = Text(layer, "art").Replace("*", inArt);
        var drawing = drawings[name].FirstOrDefault() ?? throw Fault(layer, $"There is no drawing \"{name}\".");
        var colours = layer.Attribute("colours") is null ? [] : ColoursFor(word, layer);
        return new DrawingLayer(
            drawing,
            layer.Attribute("scale") is null ? 1 : Numbers(layer, "scale", 1)[0],
            layer.Attribute("at") is null ? Vector2.Zero : new(Numbers(layer, "at", 2)),
            colours,
            List(layer, "without").ToHashSet()
        );
    }

    private Dictionary<string, string> ColoursFor(string word, XElement layer)
    {
        var colours = root.Elements("colours").FirstOrDefault(one => List(one, "for").Contains(word))
            ?? throw Fault(layer, $"There are no colours for \"{word}\".");
        return colours
            .Attributes()
            .Where(attribute => attribute.Name != "for")
            .ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value);
    }

    /// <summary>What the star stands for in the picture's name, and in the names of its drawings.</summary>
    private static IEnumerable<(string InName, string InArt)> WordsOf(XElement element, ILookup<string, Drawing> drawings)
    {
        if (element.Attribute("for") is not null)
        {
            return List(element, "for")
                .Select(pair => pair.Split(':', StringSplitOptions.TrimEntries))
                .Select(words => (words[0], words[^1]));
        }
        if (
            element.Elements("layer").Select(layer => Text(layer, "art")).FirstOrDefault(art => art.Contains('*'))
            is not { } pattern
        )
        {
            return [("", "")];
        }

        var (before, after) = (pattern[..pattern.IndexOf('*')], pattern[(pattern.IndexOf('*') + 1)..]);
        return drawings
            .Select(drawing => drawing.Key)
            .Where(name =>
                name.Length > before.Length + after.Length
                && name.StartsWith(before, StringComparison.Ordinal)
                && name.EndsWith(after, StringComparison.Ordinal)
            )
            .Select(name => name[before.Length..^after.Length])
            .Select(word => (word, word));
    }

    private static XElement Load(string path)
    {
        try
        {
            return XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            throw ContentFaultException.In(path, problem);
        }
    }

    private ContentFaultException Fault(XElement at, string text) => new(path, ((IXmlLineInfo)at).LineNumber, text);

    private static string Text(XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";

    private static string[] List(XElement element, string attribute) =>
        Text(element, attribute).Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private float[] Numbers(XElement element, string attribute, int count)
    {
        try
        {
            return Converters.Numbers(Text(element, attribute), count);
        }
        catch (FormatException problem)
        {
            throw Fault(element, $"{attribute}: {problem.Message}");
        }
    }
}
