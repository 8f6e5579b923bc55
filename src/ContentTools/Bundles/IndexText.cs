/*
 * Turns a bundle index into XML text: files, then textures, then assets, each in the order of its
 * list. An asset's drawing nests inside it and holds its parts, then its pieces. Every element
 * below the root goes through one general method, which takes named values and an optional
 * callback for nested content.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Xml;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A bundle's index as the game reads it: a record in the form of all data files.</summary>
public static class IndexText
{
    /// <summary>
    /// A fixed line end keeps the text the same on all platforms. A declaration would name UTF-16,
    /// since the writer's target is a string.
    /// </summary>
    private static readonly XmlWriterSettings Settings = new()
    {
        Indent = true,
        OmitXmlDeclaration = true,
        NewLineChars = "\n",
    };

    public static string Of(BundleIndex index)
    {
        var text = new StringBuilder();
        // Disposing the writer closes the root element and flushes, so the text is complete only
        // after this block.
        using (var xml = XmlWriter.Create(text, Settings))
        {
            xml.WriteStartElement(nameof(BundleIndex));
            foreach (var file in index.file)
                Write(xml, "file", [("name", file.name), ("hash", file.hash)]);
            foreach (var texture in index.texture)
            {
                Write(
                    xml,
                    "texture",
                    [("file", texture.file), ("half", texture.half), ("width", texture.width), ("height", texture.height)]
                );
            }
            foreach (var asset in index.asset)
            {
                Write(xml, "asset", [("name", asset.name), ("kind", asset.kind), ("file", asset.file)], () =>
                {
                    if (asset.drawing is { } drawing)
                        Write(xml, drawing);
                });
            }
        }

        return text.ToString();
    }

    private static void Write(XmlWriter xml, DrawingEntry drawing) =>
        Write(xml, "drawing", [("size", drawing.size), ("insets", drawing.insets)], () =>
        {
            foreach (var part in drawing.part)
                Write(xml, "part", part);
            foreach (var piece in drawing.piece)
                Write(xml, "piece", piece);
        });

    /// <summary>
    /// A false flag becomes null and so gives no attribute; passed as it is, it would be written as
    /// "False".
    /// </summary>
    private static void Write(XmlWriter xml, string element, PartEntry part) =>
        Write(
            xml,
            element,
            [
                ("name", part.name),
                ("inside", part.inside),
                ("pivot", part.pivot),
                ("hidden", part.hidden ? "true" : null),
                ("texture", part.texture),
                ("region", part.region),
                ("at", part.at),
            ]
        );

    private static void Write(
        XmlWriter xml,
        string element,
        (string Name, object? Value)[] attributes,
        Action? writeContent = null
    )
    {
        xml.WriteStartElement(element);
        foreach (var (name, value) in attributes)
        {
            // Null, an empty string and an empty list give no attribute, but a zero does: "0", or
            // "0 0" for a vector.
            if (TextOf(value) is { Length: > 0 } text)
                xml.WriteAttributeString(name, text);
        }

        // Attributes must come first, because the writer refuses them once an element has content.
        writeContent?.Invoke();
        xml.WriteEndElement();
    }

    /// <summary>
    /// Strings are matched before lists, as a string is also a sequence of characters. A region of
    /// 0, 0, 1, 1 becomes "0, 0, 1, 1", each number converted by this same method.
    /// </summary>
    private static string? TextOf(object? value) =>
        value switch
        {
            string text => text,
            Vector2 vector => string.Create(CultureInfo.InvariantCulture, $"{vector.X} {vector.Y}"),
            IEnumerable list => string.Join(", ", list.Cast<object>().Select(TextOf)),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture),
        };
}
