/*
 * Numbers one row of the list and hands the row itself to whoever listens for a press, so that the
 * list can scroll to it.
 */
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>One of many rows, each with a button.</summary>
internal sealed class GalleryRow : GalleryCard
{
    [Authored]
    private Label label = null!;

    [Authored]
    private TzoButton button = null!;

    public event Action<GalleryRow>? onPress;

    public string Name => label.Text;

    public void Init(int number)
    {
        label.Text = $"No. {number}";
        // The number keeps the names apart: a play can tap "find 101", and the list's own "find"
        // button stays the only one of that name.
        button.Object.Name = $"find {number}";
        button.onClick += () => onPress?.Invoke(this);
    }
}
