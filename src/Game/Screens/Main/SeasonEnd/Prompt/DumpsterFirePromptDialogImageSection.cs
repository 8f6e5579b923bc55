using Tessaro.Engine;

namespace Vantor;

/// <summary>Head Office: full of books and Helmo, or closed.</summary>
public sealed class DumpsterFirePromptDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private SceneObject availableImage = null!;

    [Authored]
    private SceneObject unavailableImage = null!;

    public void Init(bool canAscend) => (availableImage.IsActiveSelf, unavailableImage.IsActiveSelf) = (canAscend, !canAscend);
}
