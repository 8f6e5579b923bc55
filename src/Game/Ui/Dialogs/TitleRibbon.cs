using Tessaro.Engine;

namespace Vantor;

/// <summary>A ribbon is as long as the title on it needs.</summary>
public static class TitleRibbon
{
    /// <param name="padding">The space on each side of the text.</param>
    public static void FitTo(this Sprite ribbon, Label title, float padding) =>
        ribbon.Transform.Size = ribbon.Transform.Size with { X = title.RenderedWidth + 2 * padding };
}
