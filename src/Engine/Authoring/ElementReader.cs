using System.Xml;

namespace Tessaro.Engine;

/// <summary>
/// Reads an authored file. It takes only plain elements and attributes, so that a file can't refer to anything outside of the
/// game.
/// </summary>
internal static class ElementReader
{
    /// <summary>No view is nested as deep; a damaged or hostile file could be.</summary>
    private const int MostLevels = 100;

    private static readonly XmlReaderSettings Settings = new()
    {
        DtdProcessing = DtdProcessing.Prohibit,
        XmlResolver = null,
        IgnoreComments = true,
        IgnoreWhitespace = true,
        IgnoreProcessingInstructions = true,
        CloseInput = true,
    };

    /// <summary>The root, or null and a problem.</summary>
    public static Element? Read(string xml, string file, Problems problems)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml), Settings);
            reader.MoveToContent();
            return ReadElement(reader, file, problems);
        }
        catch (XmlException exception)
        {
            problems.Add(new Place(file, Math.Max(1, exception.LineNumber)), $"This isn't well-formed XML: {exception.Message}");
            return null;
        }
    }

    private static Element ReadElement(XmlReader reader, string file, Problems problems)
    {
        if (reader.Depth > MostLevels)
            throw new XmlException("it is nested too deep", null, PlaceOf(reader, file).Line, 0);

        var element = new Element(reader.Name, PlaceOf(reader, file));
        while (reader.MoveToNextAttribute())
        {
            element.Attributes.Add(new ElementAttribute(reader.Name, reader.Value, PlaceOf(reader, file)));
        }

        reader.MoveToElement();
        if (reader.IsEmptyElement)
            return element;

        while (reader.Read() && reader.NodeType is not XmlNodeType.EndElement)
        {
            if (reader.NodeType is XmlNodeType.Element)
                element.Children.Add(ReadElement(reader, file, problems));
            else
                problems.Add(
                    PlaceOf(reader, file),
                    $"Text between elements means nothing here. Write it as an attribute of <{element.Name}>."
                );
        }

        return element;
    }

    private static Place PlaceOf(XmlReader reader, string file) => new(file, ((IXmlLineInfo)reader).LineNumber);
}
