/*
 * Turns a view's element tree into the flat plan that ViewPlan replays. Read first lists a node
 * for each object, then walks that list once per phase: components, fields, bindings by name,
 * layer sets, clips and a last check. The phases pass their results on through the nodes and the
 * shared lists, so a later one relies on what an earlier one left there. Mistakes found here go to
 * Problems, and reading goes on. The lists are never emptied, so a reader serves a single Read.
 */
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Makes a <see cref="ViewPlan"/> of a view's element.</summary>
internal sealed class ViewReader(ValueReader values)
{
    /// <summary>What every object may say, whatever its class.</summary>
    private static readonly HashSet<string> ObjectAttributes =
    [
        "name",
        "field",
        "at",
        "anchor",
        "size",
        "scale",
        "turn",
        "alpha",
        "active",
        "move",
        "min",
        "art",
        "crop",
        "overSides",
        "order",
        "set",
        "layer",
        "inside",
        "plays",
    ];

    /// <summary>
    /// A node's position here is its index in the plan, so entries are only appended. AddNode lists
    /// a parent before its children, which lets ViewPlan.Make find the parent already made.
    /// </summary>
    private readonly List<ObjectNode> nodes = [];
    private readonly List<ComponentNode> components = [];
    private readonly List<AnimatorPlan> animators = [];
    private readonly GraphicReader graphics = new(values);
    private readonly LayerSets sets = new(values.Problems);

    private AssetLibrary Library => values.Library;

    private Problems Problems => values.Problems;

    public ViewPlan Read(Element root)
    {
        AddNode(root, null);
        foreach (var node in nodes)
            AddComponents(node);
        foreach (var node in nodes)
            ReadFields(node);
        foreach (var node in nodes)
            BindFields(node);
        foreach (var node in nodes)
            sets.Fill(node);
        // ClipReader gets this reader, and with it Add and GetOrAdd, so the component list counts
        // as final only after this loop.
        foreach (var node in nodes)
            ReadClips(node);
        foreach (var node in nodes)
            CheckComplete(node);

        return new ViewPlan
        {
            Objects = [.. nodes.Select(PlanOf)],
            Components =
            [
                .. components.Select(component => new ComponentPlan(component.Class, component.On!.Index, component.Assignments)),
            ],
            Animators = [.. animators],
        };
    }

    /// <summary>
    /// Runs last, because a required member may be filled by an attribute, a child element or the
    /// "field" of an object further down.
    /// </summary>
    private void CheckComplete(ObjectNode node)
    {
        if (node.Own is not { } own)
            return;

        values.CheckRequired(own, node.Element.Place);
        // Reports once per node, however many members need clips. An Animator on the node is
        // enough to pass, and so is a value for each such member.
        if (node.Component(typeof(Animator)) is null && own.Class.Members.Any(member => member.NeedsClips && !own.Has(member)))
        {
            Problems.Add(
                node.Element.Place,
                $"This <{node.Element.Name}> has no clip to show its state. Add one, such as "
                    + "<clip name=\"Pressed\" while=\"Pressed\" scale=\".95\"/>, or make it like a look that has one."
            );
        }
    }

    /// <summary>
    /// The root has no parent and gets -1, which ViewPlan.Make replaces with the parent passed to
    /// it. An object without a name is called after its element.
    /// </summary>
    private ObjectPlan PlanOf(ObjectNode node) =>
        new(node.Name ?? node.Element.Name, node.Parent?.Index ?? -1, IsActive(node), node.Layout, node.Element.Adapts);

    /// <summary>Adds a component that the file doesn't write as an element of its own.</summary>
    public ComponentNode Add(ObjectNode node, Type type)
    {
        // The count before appending is the new component's index: the third one gets 2 and is
        // replayed as making.Components[2].
        var component = new ComponentNode(AuthoredClass.Of(type), node, components.Count);
        components.Add(component);
        node.Components.Add(component);
        return component;
    }

    /// <summary>
    /// Keeps one component where several sources ask for the same class, as when "alpha" needs a
    /// Tint that the node already has.
    /// </summary>
    public ComponentNode GetOrAdd(ObjectNode node, Type type) => node.Component(type) ?? Add(node, type);

    private void AddNode(Element element, ObjectNode? parent)
    {
        var node = new ObjectNode(element, parent, nodes.Count);
        nodes.Add(node);
        parent?.Children.Add(node);
        // The sort is stable, so children with equal order keep their order in the file. With
        // orders none, -1 and none, the second child comes first, then the first and the third.
        foreach (var child in element.Children.Where(child => child.IsObject).OrderBy(Order))
            AddNode(child, node);
    }

    private float Order(Element element) => element.Get("order") is { } order ? values.Try(order, KeyReader.Number) : 0;

    private void AddComponents(ObjectNode node)
    {
        // The own class goes first, because the test for a Skeleton below looks at node.Own.
        if (node.Element.Name is not "Object")
            AddOwn(node);
        if (node.Element.Children.Exists(child => child.Name is "clip") && node.Own?.Is<Skeleton>() is not true)
            Add(node, typeof(Animator));
        if (Flag(node, "crop", false))
            Add(node, typeof(Crop));
        if (Flag(node, "overSides", false))
            Add(node, typeof(OverSides));
        if (node.Element.Get("alpha") is { } alpha)
            values.Fill(GetOrAdd(node, typeof(Tint)), alpha, node);
    }

    /// <summary>
    /// Leaves Own null if the name is unknown or isn't a component class. The later phases then
    /// pass over the element's attributes and fields quietly, so one wrong name doesn't bring a
    /// problem for each of them.
    /// </summary>
    private void AddOwn(ObjectNode node)
    {
        var element = node.Element;
        if (Library.Classes.Find(element.Name) is not { } type || !type.IsSubclassOf(typeof(Component)))
        {
            Problems.Add(element.Place, $"There is no component class \"{element.Name}\".", element.Name, Library.Classes.Names);
            return;
        }

        var own = node.Own = Add(node, type);
        // This is only reported: the children stay in the list and are read like others.
        if ((own.Is<Sprite>() || own.Is<Label>()) && node.Children.Count > 0)
            Problems.Add(node.Children[0].Element.Place, $"A {element.Name} contains no objects. Put both into an <Object>.");
    }

    private void ReadFields(ObjectNode node)
    {
        var own = node.Own;
        if (own?.Is<Skeleton>() is true)
        {
            ReadSkeleton(node, own);
            FillFromAttributes(node);
        }
        else
        {
            // The picture is read before the layout, because its size counts when the element
            // writes none.
            var picture = graphics.ReadPicture(node);
            if (own?.Is<Label>() is true)
                graphics.ReadText(node, own);
            node.Layout = ReadLayout(node, ReadSize(node, picture));
            FillFromAttributes(node);
            FillFromElements(node);
        }

        if (own?.Is<Graphic>() is true)
            graphics.ReadLayer(node, own);
    }

    /// <summary>
    /// Names in ObjectAttributes belong to the object and never reach the members of its class
    /// here. Those that GraphicReader claims are passed over too.
    /// </summary>
    private void FillFromAttributes(ObjectNode node)
    {
        foreach (var attribute in node.Element.Attributes.Where(one => !ObjectAttributes.Contains(one.Name)))
        {
            if (node.Own is { } own)
            {
                if (!GraphicReader.Reads(attribute, own))
                    values.Fill(own, attribute, node);
            }
            else if (node.Element.Name is "Object")
                Problems.Add(attribute.Place, $"An <Object> has no \"{attribute.Name}\".", attribute.Name, ObjectAttributes);
        }
    }

    private void FillFromElements(ObjectNode node)
    {
        foreach (var child in node.Element.Children)
        {
            // Object children are nodes of their own, and clips wait for ReadClips.
            if (child.IsObject || child.Name is "clip" or "when")
                continue;

            if (node.Own is { } own)
                values.FillFrom(child, own, node);
            else if (node.Element.Name is "Object")
                Problems.Add(child.Place, $"An <Object> has no field \"{child.Name}\".");
        }
    }

    private void ReadSkeleton(ObjectNode node, ComponentNode own)
    {
        var reader = new SkeletonReader(values, node.Element, node.Inherited("art"));
        var skeleton = own.Class.Find("skeleton")!;
        if (reader.Read() is { } data)
            values.Fill(own, skeleton, new ConstantValue(data), node.Element.Place);
        else
            own.NoteUnreadable(skeleton);

        // Size and pivot are taken after Read has run, also when it gave no data, so the node has
        // a layout either way.
        node.Layout = ReadLayout(node, (Vector2.Zero, reader.Size), reader.Pivot);
    }

    private Layout ReadLayout(ObjectNode node, (Vector2 Share, Vector2 Units) size, Vector2? pivot = null)
    {
        var element = node.Element;
        // The anchor also serves as pivot unless a skeleton brings its own. If none is written, it
        // is the middle, (0.5, 0.5).
        var anchor = Read(element, "anchor", LayoutReader.Anchor, new Vector2(0.5f));
        if (element.Get("min") is { } min)
            ReadLeastSize(node, min);

        return LayoutReader.Place(
            pivot ?? anchor,
            anchor,
            at: Read(element, "at", LayoutReader.Vector, default),
            size.Share,
            size.Units,
            scale: Read(element, "scale", LayoutReader.Scale, Vector2.One),
            turn: Read(element, "turn", KeyReader.Number, 0),
            shift: Read(element, "move", LayoutReader.Vector, default)
        );
    }

    /// <summary>
    /// The first that exists decides: "min", "size", then the picture. A picture of 64 by 32 gives
    /// no share and (64, 32) units.
    /// </summary>
    private (Vector2 Share, Vector2 Units) ReadSize(ObjectNode node, Picture? picture)
    {
        if ((node.Element.Get("min") ?? node.Element.Get("size")) is { } size)
            return values.Try(size, LayoutReader.Size);
        if (picture is not null)
            return (Vector2.Zero, picture.Size);

        // With nothing to go by, the object takes the full share in both directions and adds no
        // units.
        return (Vector2.One, Vector2.Zero);
    }

    /// <summary>
    /// ReadSize takes the same attribute as the object's size; here it also becomes the "minimum"
    /// of a LayoutElement.
    /// </summary>
    private void ReadLeastSize(ObjectNode node, ElementAttribute min)
    {
        var element = GetOrAdd(node, typeof(LayoutElement));
        values.Fill(element, element.Class.Find("minimum")!, new ConstantValue(values.Try(min, LayoutReader.Vector)), min.Place);
    }

    /// <summary>Puts the object into the fields that it names, each of the nearest class above that has it.</summary>
    private void BindFields(ObjectNode node)
    {
        if (node.Element.Get("field") is not { } field)
            return;

        foreach (var name in field.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // Each name is looked up by itself, so two names in one "field" may go to different
            // owners. Objects without a class of their own are passed by.
            var owner = node.Above.Select(above => above.Own).FirstOrDefault(own => own?.Class.Find(name) is not null);
            if (owner is null)
            {
                var known = node.Above.Select(above => above.Own).OfType<ComponentNode>().SelectMany(own => own.Class.Members);
                Problems.Add(field.Place, $"No class above has a field \"{name}\".", name, known.Select(member => member.Name));
                continue;
            }

            var member = owner.Class.Find(name)!;
            // A member with an entry type is matched by that type, so the object has to fit one
            // entry and not the whole list.
            if (ValueReader.Find(member.EntryType ?? member.Type, node, below: false) is { } value)
            {
                values.Fill(owner, member, value, field.Place);
            }
            else
            {
                var wanted = $"takes a {ValueReader.Describe(member.Type)}, and <{node.Element.Name}> is none";
                Problems.Add(field.Place, $"The field \"{name}\" of {owner.Class.Type.Name} {wanted}.");
            }
        }
    }

    private void ReadClips(ObjectNode node)
    {
        if (node.Component(typeof(Animator)) is not { } animator)
            return;

        animators.Add(new ClipReader(values, this).Read(node, animator));
    }

    private bool IsActive(ObjectNode node) => Flag(node, "active", true);

    private bool Flag(ObjectNode node, string name, bool otherwise) => Read(node.Element, name, KeyReader.Flag, otherwise);

    /// <summary>
    /// The fallback stands in only for a missing attribute. One that is written goes through
    /// values.Try, whatever it says.
    /// </summary>
    private T Read<T>(Element element, string name, Func<string, T> read, T otherwise)
        where T : struct => element.Get(name) is { } attribute ? values.Try(attribute, read) : otherwise;
}
