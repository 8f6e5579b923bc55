using Tessaro.Engine;

namespace Tessaro.Core;

public static class SceneObjectExtensions
{
    /// <summary>The first one of this name further down, active or not.</summary>
    public static SceneObject? FindInChildrenIncludingInactive(this SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
        {
            if (child.Name == name)
                return child;
            if (child.FindInChildrenIncludingInactive(name) is { } found)
                return found;
        }

        return null;
    }

    public static SceneObject? FindIncludingInactive(string name) => Stage.Current.Root.FindInChildrenIncludingInactive(name);
}
