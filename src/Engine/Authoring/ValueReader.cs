/*
 * Reads attributes and elements into AuthoredValues, which make the real values later, once for
 * each view. Attributes go through Fill and elements through FillFrom; both end in Read for a word
 * or ReadRecord for a record, and records call them again for their own fields. The private Read
 * picks the way by the field's type, and the converters call back into the overrides of Conversion
 * for what only the library knows. Readers of words throw a FormatException, which Try turns into
 * a problem at the attribute's place, so that reading goes on.
 */
namespace Tessaro.Engine;

/// <summary>Turns what stands in a file into values for fields: words, records, and names of objects and assets.</summary>
internal sealed class ValueReader(AssetLibrary library, string file, Problems problems) : Conversion
{
    public AssetLibrary Library => library;

    public Problems Problems => problems;

    /// <summary>The file that is read, as assets are named.</summary>
    public string File => file;

    /// <summary>Reads something whose error message says what to write instead.</summary>
    public T? Try<T>(ElementAttribute attribute, Func<string, T> read)
    {
        // Only a FormatException counts as a mistake in the file; others pass through. After a
        // mistake the result is null for a reference type, which is how the callers here notice
        // it.
        try
        {
            return read(attribute.Value);
        }
        catch (FormatException exception)
        {
            problems.Add(attribute.Place, $"{attribute.Name}=\"{attribute.Value}\" can't be read. {exception.Message}");
            return default;
        }
    }

    /// <param name="around">The object whose names count; none in a record that stands alone.</param>
    public void Fill(ComponentNode owner, ElementAttribute attribute, ObjectNode? around)
    {
        if (owner.Class.Find(attribute.Name) is not { } member)
        {
            problems.Add(
                attribute.Place,
                $"{owner.Class.Type.Name} has no field \"{attribute.Name}\".{Suggest(attribute.Name, owner.Class)}",
                isOnlyUnknown: true
            );
            return;
        }

        // If there is no value, Try has reported why, so the owner is only told that the field was
        // written but couldn't be read.
        if (Try(attribute, text => Read(member, text, around)) is { } value)
            Fill(owner, member, value, attribute.Place);
        else
            owner.NoteUnreadable(member);
    }

    public void Fill(ComponentNode owner, AuthoredMember member, AuthoredValue value, Place place)
    {
        // The owner refuses a second value for a field that takes one. A list field takes several,
        // which is how repeated elements become its entries.
        if (!owner.Fill(member, value))
        {
            problems.Add(place, $"The field \"{member.Name}\" of {owner.Class.Type.Name} takes one value and has one already.");
        }
    }

    /// <summary>An element with a small letter: one record for the field of its name, or one entry of its list.</summary>
    public void FillFrom(Element element, ComponentNode owner, ObjectNode? around)
    {
        if (owner.Class.Find(element.Name) is not { } member)
        {
            problems.Add(
                element.Place,
                $"{owner.Class.Type.Name} has no field \"{element.Name}\".{Suggest(element.Name, owner.Class)}",
                isOnlyUnknown: true
            );
            return;
        }

        // For a list field, an element describes one entry and not the list.
        var type = member.EntryType ?? member.Type;
        // An element without attributes that holds only class elements is a mere wrapper: with two
        // of them inside, a list gets two entries. An empty element is no wrapper but a record
        // with nothing set, hence the check of the count, as TrueForAll is true for no children.
        if (element.Attributes.Count == 0 && element.Children.Count > 0 && element.Children.TrueForAll(child => child.IsObject))
        {
            foreach (var child in element.Children)
                FillFrom(child, type, owner, member, around);
        }
        else
        {
            FillFrom(element, type, owner, member, around);
        }
    }

    /// <summary>The fields of a record; what is wrong with it is a problem of the file.</summary>
    public RecordValue? ReadRecord(
        Element element,
        Type type,
        ObjectNode? around,
        Action<Element, ComponentNode>? readObject = null,
        bool isPlain = false
    )
    {
        if (FindMistake(element, type, isPlain) is { } mistake)
        {
            problems.Add(element.Place, mistake);
            return null;
        }

        // The node only gathers assignments here, so that records and components are filled by the
        // same code; it isn't one of the view's components.
        var node = new ComponentNode(AuthoredClass.Of(type, isPlain), null, -1);
        foreach (var attribute in element.Attributes)
        {
            // The `name` of a class element names the element itself and would be reported as an
            // unknown field, so it is skipped unless the class does have such a field.
            if (!element.IsObject || attribute.Name is not "name" || node.Class.Find("name") is not null)
            {
                Fill(node, attribute, around);
            }
        }

        foreach (var child in element.Children)
        {
            // A class element directly in a record belongs to no field. Only a caller that hands
            // in readObject can take it; records within fields are read without one.
            if (!child.IsObject)
                FillFrom(child, node, around);
            else if (readObject is not null)
                readObject(child, node);
            else
                problems.Add(child.Place, $"<{child.Name}> can't stand here: put it inside the element of a field.");
        }

        // Has to come last, when attributes and child elements have both had their chance to fill
        // a field.
        CheckRequired(node, element.Place);
        var record = new RecordValue(node.Class);
        record.Assignments.AddRange(node.Assignments);
        return record;
    }

    public void CheckRequired(ComponentNode node, Place place)
    {
        foreach (var member in node.Class.Required)
        {
            if (!node.Has(member))
            {
                problems.Add(
                    place,
                    $"The field \"{member.Name}\" ({Describe(member.Type)}) of {node.Class.Type.Name} is empty. It must be set."
                );
            }
        }
    }

    /// <summary>
    /// A layer is written by name but kept as its number, which the type of the field alone
    /// wouldn't tell.
    /// </summary>
    public AuthoredValue Read(AuthoredMember member, string text, ObjectNode? around) =>
        member.IsLayer ? new ConstantValue(library.Looks.Layer(text)) : Read(member.Type, text, around);

    public override string PathOf<T>(string name) => library.FindOne(typeof(T), name, file).Name;

    /// <summary>
    /// Checked while reading, so a wrong id is reported with its place in the file.
    /// </summary>
    public override string TextId(string id) =>
        library.KnowsText(id) ? id : throw new FormatException("There is no text with this id. Add it to the texts.");

    internal override Colour Colour(string text) => library.Looks.Colour(text);

    internal override Type Class(string text) =>
        library.Classes.Find(text) ?? throw Problems.Unknown($"There is no class \"{text}\".", text, library.Classes.Names);

    /// <summary>
    /// The name is looked up at once, so that a wrong one is reported here, but the controller gets
    /// a function that reads the look.
    /// </summary>
    internal override AnimatorController Controller(string look)
    {
        if (library.Looks.Find(look, file) is not { } found)
        {
            throw Problems.Unknown($"There is no look of this name.", look, library.Looks.NamesFor(file));
        }

        return new AnimatorController(look, () => library.ReadLook(found.Look, found.File));
    }

    /// <summary>The nearest of this type: on the object or, where a name asks for it, somewhere below.</summary>
    public static AuthoredValue? Find(Type type, ObjectNode node, bool below)
    {
        // Each object is a scene object and has a transform, so these two are answered by the
        // object itself, even when `below` is set.
        if (type == typeof(SceneObject))
            return new ObjectValue(node.Index);
        if (type == typeof(Transform))
            return new TransformValue(node.Index);
        // A set of drawn things is never missing: it takes whatever is drawn from here down, even
        // if that is nothing.
        if (type.IsAssignableTo(typeof(IDrawnSet)))
            return new DrawnSetValue(type, node.Drawn);

        // With `below`, the first in drawing order wins: a match anywhere under the first child
        // comes before one on the second child.
        var component = below
            ? node.FromHereDown.Select(one => one.Component(type)).FirstOrDefault(found => found is not null)
            : node.Component(type);
        return component is null ? null : new ComponentValue(component.Index);
    }

    public static string Describe(Type type) =>
        AuthoredMember.EntryTypeOf(type) is { } entry ? $"list of {entry.Name}" : type.Name;

    /// <summary>
    /// Reads one record or entry. An element with nothing but a `value` is read as a word if the
    /// type has a converter; with any other attribute beside it, `value` is a field like the rest.
    /// </summary>
    private void FillFrom(Element element, Type type, ComponentNode owner, AuthoredMember member, ObjectNode? around)
    {
        if (element["value"] is not null && element.Attributes.Count == 1 && library.Converters.Knows(type))
        {
            if (Try(element.Get("value")!, text => Read(type, text, around)) is { } word)
            {
                Fill(owner, member, word, element.Place);
            }
            return;
        }

        if (element.IsObject)
        {
            // The element names its class, which may be narrower than the field's type. That lets
            // a field of an abstract type be filled, as the record is then read by the named
            // class.
            if (library.Classes.Find(element.Name) is not { } named || !named.IsAssignableTo(type))
            {
                problems.Add(element.Place, $"<{element.Name}> is no {type.Name}, which \"{member.Name}\" takes.");
                return;
            }

            type = named;
        }

        // Whether classes need the Authored mark is passed down from the owner, so records within
        // a plain one are plain too.
        if (ReadRecord(element, type, around, isPlain: owner.Class.IsPlain) is { } record)
            Fill(owner, member, record, element.Place);
    }

    private AuthoredValue Read(Type type, string text, ObjectNode? around)
    {
        // An optional number is read as the number itself; leaving the attribute out is what keeps
        // it empty.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The order decides where a type fits several ways: a converter comes before lists and
        // assets. A reference to an object comes last, because it takes any remaining type as
        // something to look for in the view. Calls and references need objects around, so a record
        // that stands alone gets the error below.
        if (library.Converters.Knows(type))
            return library.Converters.Convert(type, text, this);
        if (type.IsEnum)
            return new ConstantValue(ReadEnum(type, text));
        if (type == typeof(Action) && around is not null)
            return ReadCall(text, around);
        if (AuthoredMember.EntryTypeOf(type) is { } entry)
            return ReadList(type, entry, text, around);
        if (library.IsAsset(type))
            return ReadAsset(type, text);
        if (around is not null)
            return ReadReference(type, text, around);

        throw new FormatException($"A {type.Name} can't be written as a word. Write it as an element.");
    }

    private ListValue ReadList(Type type, Type entry, string text, ObjectNode? around)
    {
        var list = new ListValue(type, entry);
        // "a, b,,c" gives three entries, and a text of commas alone gives an empty list. One entry
        // that can't be read throws and so drops the whole list, not just itself.
        foreach (var word in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            list.Entries.Add(Read(entry, word, around));
        }

        return list;
    }

    /// <summary>
    /// Enum.TryParse takes a number such as "7" even if no member has that value, so a text that
    /// begins with a digit is refused first. Capitals don't matter.
    /// </summary>
    private static object ReadEnum(Type type, string text) =>
        !char.IsAsciiDigit(text.FirstOrDefault()) && Enum.TryParse(type, text, ignoreCase: true, out var value)
            ? value
            : throw Problems.Unknown($"That is no {type.Name}.", text, Enum.GetNames(type));

    /// <summary>Looked up now, to find a wrong name, but loaded with the first view that needs it.</summary>
    private AuthoredValue ReadAsset(Type type, string text)
    {
        // The asset is kept by its full path, so the later load no longer depends on the file that
        // named it.
        var path = library.FindLoadedWith(type, text, file).Name;
        // A picture is asked for now and kept as a constant; other assets wait behind a function.
        return type == typeof(Picture)
            ? new ConstantValue(library.Picture(path, null, file))
            : new FreshValue(() => library.Load(type, path));
    }

    /// <summary>"panel.Hide": a method of the first class that has it, at or below the object of this name.</summary>
    private static CallValue ReadCall(string text, ObjectNode around)
    {
        // Both parts must be there: "Hide" gives one word and "a.b.c" three, and both are refused.
        var words = text.Split('.');
        if (words.Length != 2)
            throw new FormatException("Write the object and what it does, as \"panel.Hide\".");

        var named = around.Find(words[0])
            ?? throw Problems.Unknown($"There is no object \"{words[0]}\".", words[0], NamesAround(around));
        var components = named.FromHereDown.SelectMany(node => node.Components).ToList();
        // The call keeps the component's index and not the component, which doesn't exist until a
        // view is made.
        if (components.Find(component => component.Class.FindMethod(words[1]) is not null) is { } owner)
        {
            return new CallValue(owner.Index, owner.Class.FindMethod(words[1])!);
        }

        throw Problems.Unknown(
            $"Nothing in \"{words[0]}\" has an [Authored] method \"{words[1]}\".",
            words[1],
            components.SelectMany(component => component.Class.MethodNames)
        );
    }

    private static AuthoredValue ReadReference(Type type, string text, ObjectNode around)
    {
        // "up" is a reserved word, so an object of that name can't be reached this way. The search
        // starts at the parent and looks at each object itself, not at what else is below it; the
        // nearest one wins.
        if (text == "up")
        {
            return around.Above.Select(node => Find(type, node, below: false)).FirstOrDefault(found => found is not null)
                ?? throw new FormatException($"There is no {type.Name} above.");
        }

        var named = around.Find(text);
        if (named is null)
            throw Problems.Unknown($"There is no object of that name.", text, NamesAround(around));

        // The name may be that of a mere container: if the object hasn't the type itself, the
        // first one below it that has is taken.
        return Find(type, named, below: true)
            ?? throw new FormatException($"The object \"{text}\" has no {type.Name}, nor has any below it.");
    }

    /// <summary>
    /// Starts at the outermost object, so the suggestions cover the whole view, as Find does by
    /// going outwards.
    /// </summary>
    private static IEnumerable<string> NamesAround(ObjectNode node) =>
        (node.Above.LastOrDefault() ?? node).FromHereDown.Select(one => one.Name).OfType<string>();

    /// <summary>What is wrong where an element stands for something else than a record; null for a record.</summary>
    private string? FindMistake(Element element, Type type, bool isPlain)
    {
        // Each case explains what to write instead. Components come first, as they are objects of
        // the view and are referred to by name, whether or not their class is abstract.
        if (type.IsSubclassOf(typeof(Component)))
            return $"<{element.Name}> is an object: write <{type.Name} field=\"{element.Name}\"/>.";
        if (type.IsAbstract || library.Converters.Knows(type))
            return $"<{element.Name}> must say which {type.Name} it is: write an element of that class inside.";

        // A plain record needs no Authored mark. Without either, the type can't be written as an
        // element, only named.
        return isPlain || type.IsDefined(typeof(AuthoredAttribute), inherit: false)
            ? null
            : $"A {type.Name} is written as its name: {element.Name}=\"…\".";
    }

    private static string Suggest(string wrong, AuthoredClass one) =>
        Problems.Suggest(wrong, one.Members.Select(member => member.Name));
}
