/*
 * Completes elements by copying: Resolve finds what `like` names, resolves that source in the same
 * way and in the file where it stands, and Merge then lays the element's own attributes and
 * children over the copy. Children go through Resolve again, so one call walks the whole tree and
 * each look that it uses. What is wrong goes to problems, and the work goes on with an element
 * that lacks the copied part. The list of open sources stops circles and the running count stops
 * sheer size; both belong to the resolver and are shared by all its calls.
 */
namespace Tessaro.Engine;

/// <summary>Completes an element with everything that it takes over by <c>like</c>.</summary>
internal sealed class LikeResolver(AssetLibrary library, AuthoredFile file, Problems problems)
{
    /// <summary>No view is as large; looks that contain each other many times would be endless.</summary>
    private const int MostElements = 20_000;

    /// <summary>
    /// The sources that are being resolved right now, outermost first. A source is in here only
    /// while its own `like` and children are followed.
    /// </summary>
    private readonly List<Element> open = [];
    /// <summary>
    /// Counts over all calls on this resolver and isn't set back between them.
    /// </summary>
    private int count;

    public Element Resolve(Element element) => Resolve(element, file);

    private Element Resolve(Element element, AuthoredFile inFile)
    {
        // True just once, for the element after the last one allowed, so the problem is reported a
        // single time. The check below then gives each further element back bare, without
        // attributes or children, which ends the recursion.
        if (count++ == MostElements)
        {
            problems.Add(
                element.Place,
                $"This view has more than {MostElements} objects: its looks contain each other too often."
            );
        }

        if (count > MostElements)
            return new Element(element.Name, element.Place);

        // Without `like`, or if the source can't be taken over, the element is merged onto an
        // empty one of its own name, so its own content is still read and checked.
        var source = element.Get("like") is { } like ? CopySource(like, element, inFile) : null;
        return Merge(source ?? new Element(element.Name, element.Place), element, inFile);
    }

    /// <summary>A new element that has all of the one that <c>like</c> names; null if it can't be taken over.</summary>
    private Element? CopySource(ElementAttribute like, Element element, AuthoredFile inFile)
    {
        if (Find(like, element, inFile) is not var (source, sourceFile))
        {
            ReportUnknown(like, inFile);
            return null;
        }

        if (ProblemOf(like, element, source) is { } problem)
        {
            problems.Add(like.Place, problem);
            return null;
        }

        // If look a is like b and b is like a, the list holds a, then b, when a is asked for
        // again; ProblemOf finds it there and writes "a > b". Removing the source afterwards lets
        // two siblings be like the same look, which is no circle.
        open.Add(source);
        // Names inside the source mean what they mean in its own file, so that file goes along
        // instead of the asking one.
        var resolved = Resolve(source, sourceFile).Copy(element.Place);
        open.Remove(source);

        var copy = new Element(element.Name, element.Place);
        // The name belongs to the source alone; a copy has a name only if the element gives one.
        // The children were completed with the source and aren't resolved again.
        copy.Attributes.AddRange(resolved.Attributes.Where(attribute => attribute.Name is not "name"));
        copy.Children.AddRange(resolved.Children);
        return copy;
    }

    /// <summary>
    /// Null means that the source may be copied. The circle is checked first, as following it would
    /// not end.
    /// </summary>
    private string? ProblemOf(ElementAttribute like, Element element, Element source) =>
        open.Contains(source)
            ? $"like=\"{like.Value}\" leads in a circle: {string.Join(" > ", open.Select(one => one.GivenName ?? one.Name))}."
        : IsRelated(element, source) ? null
        : $"<{element.Name}> can't be like \"{like.Value}\", which is a <{source.Name}>. Use the same element, or another look.";

    private (Element Source, AuthoredFile File)? Find(ElementAttribute like, Element asking, AuthoredFile inFile)
    {
        // A name in the same file wins over looks and other files. The element itself is passed
        // over, so one that is named "tile" can be like a look "tile" from elsewhere.
        if (inFile.FindNamed(like.Value) is { } here && here != asking)
            return (here, inFile);

        return library.Looks.Find(like.Value, inFile.Path)
            ?? library.FindRoot(like.Value, inFile, library.Classes.IsView(asking.Name));
    }

    private void ReportUnknown(ElementAttribute like, AuthoredFile inFile)
    {
        // Looks from folders that don't count here are listed with their folder. For "tile", an
        // entry "Cards/tile" ends in "/tile" and shows that only the folder is missing.
        var names = library.Looks.NamesFor(inFile.Path).ToList();
        if (names.Find(name => name.EndsWith($"/{like.Value}", StringComparison.Ordinal)) is { } elsewhere)
            problems.Add(like.Place, $"The look \"{like.Value}\" belongs to another folder. Write \"{elsewhere}\" to borrow it.");
        else
            problems.Add(like.Place, $"There is no look, name or file \"{like.Value}\".", like.Value, names);
    }

    private bool IsRelated(Element element, Element source)
    {
        // An Object has no class of its own whose fields could fail to fit, so any element may be
        // like one. Otherwise the element's class must be that of the source or derive from it,
        // since it takes over the source's attributes.
        if (source.Name is "Object" || source.Name == element.Name)
            return true;

        var (own, other) = (library.Classes.Find(element.Name), library.Classes.Find(source.Name));
        return own is null || other is null || own.IsAssignableTo(other); // an unknown class is a problem of its own
    }

    /// <summary>Puts an element's own attributes and children over what it copied.</summary>
    private Element Merge(Element result, Element own, AuthoredFile inFile)
    {
        // Read before the element's own attributes are set: the copied `inside` decides where
        // these children go, while an `inside` of the element's own counts for those that are like
        // it.
        var place = result["inside"] is { } inside ? result.FindBelow(inside) : result;
        if (place is null)
        {
            problems.Add(
                result.Get("inside")!.Place,
                $"There is no object \"{result["inside"]}\" in this look to put children inside."
            );
            place = result;
        }

        if (own.Get("text") is { } text && own.Get("plain") is not null)
            problems.Add(text.Place, "Write either text or plain, not both.");

        // An override means the look's own object, even if an added child has one of the same name.
        var forAddedChildren = new List<ElementAttribute>();
        foreach (var attribute in own.Attributes.Where(attribute => attribute.Name is not "like"))
        {
            if (result.FindTarget(attribute.Name) is null)
                forAddedChildren.Add(attribute);
            else
                result.SetInside(attribute, problems);
        }

        // Objects go to the place inside the look; fields stay with the outermost element, whose
        // class has them.
        foreach (var child in own.Children)
            AddChild(child, child.IsObject ? place : result, inFile);
        // These had no target in the copy, so they are set only now that the added children can be
        // their target.
        foreach (var attribute in forAddedChildren)
            result.SetInside(attribute, problems);

        return result;
    }

    private void AddChild(Element child, Element parent, AuthoredFile inFile)
    {
        // A clip replaces the copied clip of the same name instead of standing beside it. Two
        // clips without a name count as the same.
        if (child.Name is "clip")
            parent.Children.RemoveAll(one => one.Name is "clip" && one["name"] == child["name"]);
        parent.Children.Add(child.IsObject ? Resolve(child, inFile) : ResolveInside(child, inFile));
    }

    /// <summary>Fields may contain records that are like others.</summary>
    private Element ResolveInside(Element field, AuthoredFile inFile)
    {
        // Builds a new element, as the authored one is read again whenever its look is used
        // another time.
        var copy = new Element(field.Name, field.Place);
        copy.Attributes.AddRange(field.Attributes);
        foreach (var child in field.Children)
        {
            copy.Children.Add(child.IsObject ? Resolve(child, inFile) : ResolveInside(child, inFile));
        }
        return copy;
    }
}
