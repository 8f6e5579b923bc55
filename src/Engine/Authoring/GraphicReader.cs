using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Reads what sprites, labels and figures say with other words than the names of their fields.</summary>
internal sealed class GraphicReader(ValueReader values)
{
    private AssetLibrary Library => values.Library;

    private Problems Problems => values.Problems;

    /// <summary>Whether the attribute is read here: no field has its name.</summary>
    public static bool Reads(ElementAttribute attribute, ComponentNode graphic) =>
        attribute.Name switch
        {
            "part" => graphic.Is<Sprite>() || graphic.Is<Skeleton>(),
            "text" => graphic.Is<Label>(),
            "origin" => graphic.Is<Skeleton>(),
            _ => false,
        };

    /// <summary>A sprite shows the picture that it names, else the one named around it.</summary>
    public Picture? ReadPicture(ObjectNode node)
    {
        if (node.Own?.Class.Find("art") is not { } member || member.Type != typeof(Picture))
            return null;

        var part = node.Element.Get("part");
        var art = node.Own.Is<Sprite>() ? node.Inherited("art") : node.Element.Get("art");
        if (art is null or { Value: "" })
        {
            if (part is not null)
                Problems.Add(part.Place, "part needs a picture: write art here or around it.");
            return null;
        }

        var picture = values.Try(part ?? art, _ => Library.Picture(art.Value, part?.Value, values.File));
        if (picture is not null)
            values.Fill(node.Own, member, new ConstantValue(picture), art.Place);
        return picture;
    }

    public void ReadText(ObjectNode node, ComponentNode label)
    {
        // By default text is aligned to the side on which its object is anchored.
        if (node.Element.Get("anchor") is { } anchor && node.Element.Get("align") is null)
        {
            var alignment = AlignmentAt(values.Try(anchor, LayoutReader.Anchor));
            values.Fill(label, label.Class.Find("align")!, new ConstantValue(alignment), anchor.Place);
        }

        if (node.Element.Get("text") is not { } text)
            return;

        if (!Library.KnowsText(text.Value))
        {
            Problems.Add(
                text.Place,
                $"There is no text \"{text.Value}\". Add it to the texts, or write plain=\"…\" for what stands as it is."
            );
        }

        var (library, id) = (Library, text.Value); // a view that is kept must not keep its reader, and with that its file
        values.Fill(label, label.Class.Find("plain")!, new FreshValue(() => library.Translate(id)), text.Place);
    }

    public void ReadLayer(ObjectNode node, ComponentNode graphic)
    {
        if (node.Inherited("layer") is { } layer)
        {
            var number = values.Try(layer, Library.Looks.Layer);
            values.Fill(graphic, graphic.Class.Find("layer")!, new ConstantValue(number), layer.Place);
        }

        // A view's labels are above its pictures. Code that layers the view spreads these numbers further apart, but keeps their
        // order.
        if (LayerSets.IsInText(node))
            values.Fill(graphic, graphic.Class.Find("order")!, new ConstantValue(1), node.Element.Place);
    }

    /// <summary>The alignments stand in rows from the top left.</summary>
    private static TextAlignment AlignmentAt(Vector2 anchor) => (TextAlignment)((1 - anchor.Y) * 2 * 3 + anchor.X * 2);
}
