using System.Numerics;
using System.Xml.Linq;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>The elements of an SVG file, and what is left of them when only some are wanted.</summary>
/// <param name="root">The file's outermost element.</param>
public sealed class SvgTree(XElement root)
{
    public const string RootName = Svg + "svg";

    private const string Svg = "{http://www.w3.org/2000/svg}";

    /// <summary>What other elements refer to; it draws nothing where it stands.</summary>
    private static readonly HashSet<string> Definitions =
    [
        Svg + "defs",
        Svg + "clipPath",
        Svg + "mask",
        Svg + "linearGradient",
        Svg + "radialGradient",
        Svg + "pattern",
        Svg + "symbol",
        Svg + "style",
        Svg + "title",
        Svg + "desc",
    ];

    public XElement Root => root;

    /// <summary>All groups with an id, in drawing order.</summary>
    public IReadOnlyList<DrawingGroup> Groups { get; } =
    [
        .. root.Descendants(Svg + "g")
            .Where(IsPart)
            .Select(group => new DrawingGroup(
                Id(group)!,
                group.Ancestors(Svg + "g").FirstOrDefault(IsPart) is { } around ? Id(around)! : "",
                Pivot(group),
                (string?)group.Attribute("display") is "none",
                HasLines(group)
            )),
    ];

    /// <summary>The groups with these ids, and all that is in them.</summary>
    public XElement Only(IReadOnlyCollection<string> ids) =>
        Only(root, [.. root.Descendants(Svg + "g").Where(group => Id(group) is { } id && ids.Contains(id))]);

    /// <summary>All of it, cut at the groups with these ids. What lies outside them belongs to the group "".</summary>
    public IEnumerable<(string Group, XElement Svg)> Cut(IReadOnlySet<string> ids)
    {
        var pieces = new List<(string Group, HashSet<XElement> Elements)>();
        Collect(root, "", ids, pieces);
        return pieces.Select(piece => (piece.Group, Only(root, piece.Elements)));
    }

    /// <summary>With a layer's colours, and without what it leaves out.</summary>
    public XElement Changed(DrawingLayer layer)
    {
        var copy = new XElement(root);
        copy.Descendants().Where(element => Id(element) is { } id && layer.Without.Contains(id)).Remove();
        foreach (var element in copy.Descendants().ToList())
        {
            if (Id(element) is not { } id || !layer.Colours.TryGetValue(id, out var colour))
                continue;

            var filled = element.Attribute("fill") is { Value: not "none" };
            element.SetAttributeValue(filled ? "fill" : "stroke", colour);
        }

        return copy;
    }

    private static void Collect(
        XElement element,
        string owner,
        IReadOnlySet<string> ids,
        List<(string Group, HashSet<XElement> Elements)> pieces
    )
    {
        foreach (var child in element.Elements().Where(child => !IsDefinition(child)))
        {
            if (child.DescendantsAndSelf().Any(inner => IsCut(inner, ids)))
            {
                Collect(child, IsCut(child, ids) ? Id(child)! : owner, ids, pieces);
            }
            else if (pieces.Count > 0 && pieces[^1].Group == owner)
                pieces[^1].Elements.Add(child);
            else
                pieces.Add((owner, [child]));
        }
    }

    /// <summary>A copy that draws nothing but these elements, with the groups around them and all definitions.</summary>
    private static XElement Only(XElement element, HashSet<XElement> wanted)
    {
        var copy = new XElement(element.Name, element.Attributes().Where(attribute => attribute.Name != "display"));
        foreach (var child in element.Elements())
        {
            if (IsDefinition(child))
                copy.Add(new XElement(child));
            else if (wanted.Contains(child))
            {
                copy.Add(
                    new XElement(child.Name, child.Attributes().Where(attribute => attribute.Name != "display"), child.Nodes())
                );
            }
            else if (child.Name == Svg + "g")
                copy.Add(Only(child, wanted));
        }

        return copy;
    }

    private static bool IsDefinition(XElement element) => Definitions.Contains(element.Name.ToString());

    private static bool HasLines(XElement group) =>
        group.Elements().Any(child => !IsDefinition(child) && !IsPart(child) && (child.Name != Svg + "g" || HasLines(child)));

    private static bool IsPart(XElement group) =>
        group.Name == Svg + "g" && Id(group) is { Length: > 0 } && !group.Ancestors().Any(IsDefinition);

    private static bool IsCut(XElement element, IReadOnlySet<string> ids) =>
        element.Name == Svg + "g" && Id(element) is { } id && ids.Contains(id);

    private static string? Id(XElement element) => (string?)element.Attribute("id");

    private static Vector2? Pivot(XElement group)
    {
        if ((string?)group.Attribute("data-pivot") is not { } text)
            return null;

        try
        {
            return new Vector2(Converters.Numbers(text, 2));
        }
        catch (FormatException problem)
        {
            throw new InvalidDataException($"data-pivot of the group {Id(group)}: {problem.Message}", problem);
        }
    }
}

/// <param name="Inside">The named group around it, or nothing.</param>
/// <param name="Pivot">The joint, in layout units from the drawing's upper left corner.</param>
/// <param name="IsDrawn">Whether it contains more than other named groups.</param>
public sealed record DrawingGroup(string Id, string Inside, Vector2? Pivot, bool IsHidden, bool IsDrawn)
{
    public PartEntry ToEntry() =>
        new()
        {
            name = Id,
            inside = Inside,
            pivot = Pivot,
            hidden = IsHidden,
        };
}
