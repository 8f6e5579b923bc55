/*
 * Copies a living object with its children in three passes: CopyTree makes all objects and
 * components, CopyFields fills them, and Begin starts them. The dictionary of copies links the
 * passes: ValueCopier looks up each reference in it, so fields that point into the tree point into
 * the new tree, and others keep their target.
 */
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>Makes objects like living ones, with all that authored files can set, as it is now.</summary>
internal sealed class ObjectCopier
{
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> components = [];

    public static SceneObject Copy(SceneObject original, SceneObject parent)
    {
        var copier = new ObjectCopier();
        var copy = copier.CopyTree(original, parent);
        var values = new ValueCopier(copier.copies);
        // Only after the whole tree exists, since a field may refer to a component that comes
        // later in it.
        foreach (var (from, to) in copier.components)
            CopyFields(from, to, values);
        // Only after all fields are set, so that no component begins while another is still empty.
        foreach (var (_, made) in copier.components)
            made.Begin();

        parent.ChildrenChanged();
        return copy;
    }

    private SceneObject CopyTree(SceneObject original, SceneObject parent)
    {
        var copy = SceneObject.MakeAuthored(original.Name, parent, original.IsActiveSelf, default);
        copy.Transform.CopyFrom(original.Transform);
        copies.Add(original, copy);
        copies.Add(original.Transform, copy.Transform);
        // A component that is left out has no entry in copies, so a field that refers to it keeps
        // the original.
        foreach (var component in original.Components.Where(IsAuthored))
            AddCopy(component, copy);
        foreach (var child in original.Children)
            CopyTree(child, copy);
        return copy;
    }

    private void AddCopy(Component original, SceneObject owner)
    {
        var copy = (Component)AuthoredClass.Of(original.GetType()).Make();
        copies.Add(original, copy);
        components.Add((original, copy));
        owner.AddAuthored(copy);
    }

    /// <summary>Components that only code can make aren't copied.</summary>
    private static bool IsAuthored(Component component) =>
        component.GetType().GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null;

    private static void CopyFields(Component from, Component to, ValueCopier values)
    {
        foreach (var member in AuthoredClass.Of(from.GetType()).Members)
            member.Set(to, values.Copy(member.Get(from)));
        // An animator holds more than its members show, so it copies the rest itself.
        if (from is Animator animator)
            ((Animator)to).CopyFrom(animator, values);
    }
}
