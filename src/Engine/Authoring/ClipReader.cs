/*
 * Turns the clip elements of one object into an AnimatorPlan. ReadAll makes a clip from each
 * element and hands the attributes that aren't settings to callbacks, which here add tracks and
 * timed calls. Neither holds the object it changes, only a number into the targets list that
 * NumberOf fills along the way, so that one plan can serve each copy of the view. The numbers
 * belong to one plan, so each object needs its own reader.
 */
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Reads the clips of one object for its <see cref="Animator"/>.</summary>
internal sealed class ClipReader(ValueReader values, ViewReader view)
{
    /// <summary>
    /// Any attribute not listed here is read as a track, so a new setting must be added or it will
    /// be looked up as a member.
    /// </summary>
    private static readonly HashSet<string> Settings = ["name", "on", "while", "then", "loop", "calls"];

    private readonly List<AuthoredValue> targets = [];
    /// <summary>
    /// Keyed by object node or component node, so an object's transform and its component get
    /// separate numbers.
    /// </summary>
    private readonly Dictionary<object, int> numbers = [];

    public AnimatorPlan Read(ObjectNode node, ComponentNode animator)
    {
        var clips = ReadAll(
            node.Element,
            values,
            (clip, attribute) => AddTrack(clip, attribute, node),
            (clip, calls) => AddCalls(clip, calls, node)
        );
        // The targets are copied last because reading the clips is what fills them.
        return new AnimatorPlan(animator.Index, [.. clips], FindPlayed(node.Element, clips, values), [.. targets]);
    }

    /// <param name="addTrack">Called for each attribute that gives keys.</param>
    public static List<Clip> ReadAll(
        Element owner,
        ValueReader values,
        Action<Clip, ElementAttribute> addTrack,
        Action<Clip, ElementAttribute> addCalls
    )
    {
        var clips = new List<Clip>();
        // Collected before any is read, so that a clip's "then" can name one further down.
        var elements = owner.Children.Where(child => child.Name is "clip").ToList();
        foreach (var element in elements)
        {
            // A clip without a name is dropped together with its tracks and calls.
            if (ReadSettings(element, elements, values) is not { } clip)
                continue;

            foreach (var attribute in element.Attributes)
            {
                if (attribute.Name is "calls")
                    addCalls(clip, attribute);
                else if (!Settings.Contains(attribute.Name))
                    addTrack(clip, attribute);
            }

            clips.Add(clip);
        }

        return clips;
    }

    /// <summary>
    /// Null means either that nothing is to play or that the named clip is unknown; only the second
    /// is reported.
    /// </summary>
    public static Clip? FindPlayed(Element owner, List<Clip> clips, ValueReader values)
    {
        if (owner.Get("plays") is not { } plays)
            return null;
        if (clips.Find(clip => clip.Name == plays.Value) is { } found)
            return found;

        AddUnknownClip(plays, clips.Select(clip => clip.Name), values);
        return null;
    }

    /// <param name="all">All clips of the object.</param>
    private static Clip? ReadSettings(Element element, List<Element> all, ValueReader values)
    {
        if (element["name"] is not { } name)
        {
            values.Problems.Add(element.Place, "A clip needs a name.");
            return null;
        }

        // Find gives the first clip of that name, so the first passes and a later one is reported.
        // The later clip is still made, but FindPlayed picks the first.
        if (all.Find(one => one["name"] == name) != element)
            values.Problems.Add(element.Place, $"There are two clips \"{name}\" on one object.");

        if (element.Get("then") is { } then && !all.Exists(one => one["name"] == then.Value))
            AddUnknownClip(then, all.Select(one => one["name"]).OfType<string>(), values);

        // "always" is no flag, so it is tested first and keeps the flag reader from seeing it; it
        // sets both Loops and IsRestless.
        var isRestless = element["loop"] is "always";
        return new Clip(name)
        {
            Loops = isRestless || (element.Get("loop") is { } loop && values.Try(loop, KeyReader.Flag)),
            IsRestless = isRestless,
            Then = element["then"],
            On = element["on"],
            While = element["while"],
        };
    }

    private static void AddUnknownClip(ElementAttribute clip, IEnumerable<string> known, ValueReader values) =>
        values.Problems.Add(clip.Place, $"There is no clip \"{clip.Value}\" on this object.", clip.Value, known);

    private void AddTrack(Clip clip, ElementAttribute attribute, ObjectNode node)
    {
        // Only the object's own "active" is refused; "panel.active" is a different name and goes
        // on to the path below.
        if (attribute.Name is "active")
        {
            values.Problems.Add(
                attribute.Place,
                "An object that is switched off plays no clip: put what comes and goes into an object inside, as in \"panel.active\"."
            );
            return;
        }

        // In "panel.icon.alpha" the loop steps from this object to "panel" and then to "icon", and
        // "alpha" is left as the property to change. A name without a dot skips the loop and stays
        // on this object.
        var names = attribute.Name.Split('.');
        foreach (var name in names.SkipLast(1))
        {
            if (node.FindBelow(name) is not { } inner)
            {
                values.Problems.Add(attribute.Place, $"There is no object \"{name}\" inside for {attribute.Name}.");
                return;
            }

            node = inner;
        }

        if (values.Try(attribute, text => ReadTrack(names[^1], text, node)) is { } track)
            clip.Add(track);
    }

    /// <summary>
    /// The fixed names come before the component's own members, so a member called "scale" can't be
    /// reached from a clip. On an object whose component is no Sprite, "part" and "art" are treated
    /// as ordinary members. Flags and pictures pass no blend, since there is nothing between two of
    /// them.
    /// </summary>
    private ClipTrack ReadTrack(string name, string text, ObjectNode node) =>
        name switch
        {
            "at" => OfTransform(node, text, ObjectProperties.At, LayoutReader.Vector, Vector2.Lerp),
            "move" => OfTransform(node, text, ObjectProperties.Move, LayoutReader.Vector, Vector2.Lerp),
            "scale" => OfTransform(node, text, ObjectProperties.Scale, LayoutReader.Scale, Vector2.Lerp),
            "size" => OfTransform(node, text, ObjectProperties.Size, LayoutReader.Vector, Vector2.Lerp),
            "turn" => OfTransform(node, text, ObjectProperties.Turn, KeyReader.Number, float.Lerp),
            "active" => OfTransform(node, text, ObjectProperties.Active, KeyReader.Flag, null),
            "alpha" => OfComponent(view.GetOrAdd(node, typeof(Tint)), text, ObjectProperties.Alpha, KeyReader.Number, float.Lerp),
            "part" or "art" when node.Own?.Is<Sprite>() is true => OfPicture(name, text, node),
            _ => OfMember(name, text, node),
        };

    private ClipTrack OfTransform<T>(
        ObjectNode node,
        string text,
        Property<T> property,
        Func<string, T> read,
        Func<T, T, float, T>? blend
    ) => KeyReader.Read(NumberOf(node, () => new TransformValue(node.Index)), property, text, read, blend);

    private ClipTrack OfComponent<T>(
        ComponentNode component,
        string text,
        Property<T> property,
        Func<string, T> read,
        Func<T, T, float, T>? blend
    ) => KeyReader.Read(NumberOf(component, () => new ComponentValue(component.Index)), property, text, read, blend);

    /// <summary>
    /// For "part" each key names a piece of the art found on or around the object; for "art" each
    /// key names the picture itself. The caller has checked that the object's component is a
    /// Sprite, which the casts rely on.
    /// </summary>
    private ClipTrack OfPicture(string name, string text, ObjectNode node)
    {
        var file = values.File;
        var art = node.Inherited("art")?.Value;
        if (name is "part" && art is null)
        {
            throw new FormatException("part needs a picture: write art on the object or around it.");
        }

        return OfComponent(
            node.Own!,
            text,
            new Property<Picture?>(sprite => ((Sprite)sprite).Picture, (sprite, picture) => ((Sprite)sprite).Picture = picture),
            word => name is "part" ? values.Library.Picture(art!, word, file) : values.Library.Picture(word, null, file),
            null
        );
    }

    private ClipTrack OfMember(string name, string text, ObjectNode node)
    {
        // An object without a component of its own ends here too, so the code below can use
        // node.Own without a check.
        if (node.Own?.Class.Find(name) is not { } member)
        {
            var known = (node.Own?.Class.Members.Select(one => one.Name) ?? []).Concat([
                "at",
                "move",
                "scale",
                "size",
                "turn",
                "active",
                "alpha",
            ]);
            throw Problems.Unknown($"{node.Element.Name} has no \"{name}\".", name, known);
        }

        if (member.Type == typeof(float))
        {
            return OfComponent(node.Own, text, MemberProperty<float>(member), KeyReader.Number, float.Lerp);
        }
        if (member.Type == typeof(Vector2))
        {
            return OfComponent(node.Own, text, MemberProperty<Vector2>(member), LayoutReader.Vector, Vector2.Lerp);
        }
        if (member.Type == typeof(Colour))
        {
            // The ready-made property fits only the colour that Graphic itself declares; a class
            // that declares its own "colour" goes through its member instead.
            var property =
                name is "colour" && member.DeclaringType == typeof(Graphic)
                    ? ObjectProperties.Colour
                    : MemberProperty<Colour>(member);
            return OfComponent(node.Own, text, property, values.Library.Looks.Colour, Colour.Lerp);
        }

        // Any other type is read key by key with no blend, so the value jumps from one key to the
        // next.
        return OfComponent(node.Own, text, MemberProperty<object?>(member), word => ReadConstant(member, word, node), null);
    }

    /// <summary>
    /// Keys are read once, before any object of the view exists, so only a value that needs no
    /// Making can be used. References to objects, lists and records are refused here.
    /// </summary>
    private object? ReadConstant(AuthoredMember member, string word, ObjectNode node) =>
        values.Read(member, word, node) is ConstantValue constant
            ? constant.Value
            : throw new FormatException($"A clip can't change a {member.Type.Name}.");

    /// <summary>
    /// The cast unboxes, so T must be the member's exact type; OfMember compares the types first,
    /// or uses object for the rest.
    /// </summary>
    private static Property<T> MemberProperty<T>(AuthoredMember member) =>
        new(owner => (T)member.Get(owner)!, (owner, value) => member.Set(owner, value));

    /// <summary>".4: ShowReward, .9: PlaySound coins".</summary>
    private void AddCalls(Clip clip, ElementAttribute calls, ObjectNode node)
    {
        // Each call is tried by itself with its own text, so a problem is tied to that call and
        // not to the whole attribute. A comma ends a call, so an argument can't contain one.
        foreach (var call in calls.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (values.Try(calls with { Value = call }, text => ReadCall(text, node)) is { } read)
                clip.Add(read);
        }
    }

    private ClipCall ReadCall(string text, ObjectNode node)
    {
        // Only the first colon splits, so ".9: PlaySound coins" gives ".9" and "PlaySound coins",
        // and a later colon stays in the argument.
        var parts = text.Split(':', 2, StringSplitOptions.TrimEntries);
        if (parts.Length < 2)
            throw new FormatException("Write when and what, as \".4: ShowReward\".");

        // At most two pieces: the method's name and all the rest as one argument, spaces included.
        var words = parts[1].Split(' ', 2, StringSplitOptions.TrimEntries);
        // The search begins at the object itself and goes on through those above it; the first
        // whose class has the method becomes the owner, even if a later one has it too.
        var owner = node.Above.Prepend(node)
            .Select(one => one.Own)
            .FirstOrDefault(own => own?.Class.FindMethod(words[0]) is not null)
            ?? throw Problems.Unknown($"No class above has an [Authored] method \"{words[0]}\".", words[0], MethodsAround(node));

        var method = owner.Class.FindMethod(words[0])!;
        var parameters = method.GetParameters();
        // "ShowReward" gives one word and needs a method without parameters; "PlaySound coins"
        // gives two and needs exactly one. A method with more parameters can't be called from a
        // clip.
        if (parameters.Length != words.Length - 1)
        {
            throw new FormatException(
                $"{words[0]} takes {(parameters.Length == 0 ? "nothing" : $"{parameters.Length} value")} after its name."
            );
        }

        // The argument is made once, here, with an empty Making, so it can't refer to objects of
        // the view. Without parameters nothing is converted and the missing second word isn't
        // touched.
        var arguments = parameters
            .Select(parameter => values.Library.Converters.Convert(parameter.ParameterType, words[1], values).Make(default))
            .ToArray();
        return new ClipCall(
            KeyReader.Number(parts[0]),
            NumberOf(owner, () => new ComponentValue(owner.Index)),
            method,
            arguments
        );
    }

    private static IEnumerable<string> MethodsAround(ObjectNode node) =>
        node.Above.Prepend(node).Select(one => one.Own).OfType<ComponentNode>().SelectMany(own => own.Class.MethodNames);

    /// <summary>
    /// The first target gets 0, the next new one 1, and asking again for the first gives 0 without
    /// calling the function. Numbers are positions in the list, so targets may only be appended,
    /// not removed or reordered.
    /// </summary>
    private int NumberOf(object target, Func<AuthoredValue> value)
    {
        if (numbers.TryGetValue(target, out var number))
            return number;

        targets.Add(value());
        return numbers[target] = targets.Count - 1;
    }
}
