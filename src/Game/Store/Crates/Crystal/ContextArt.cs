using Tessaro.Engine;

namespace Vantor;

/// <summary>Gives a view the art of the alley or that of an event. What its data leaves out stays the template's.</summary>
public readonly record struct ContextArt(bool ShowsEventArt)
{
    /// <summary>A sprite that has no picture of its own is only there if the data brings one.</summary>
    public void Show(Sprite sprite, Picture? standard, Picture? atEvent)
    {
        sprite.Picture = (ShowsEventArt ? atEvent : standard) ?? sprite.Picture;
        sprite.Object.IsActiveSelf = sprite.Picture is not null;
    }

    public void Tint(Graphic graphic, Colour? standard, Colour? atEvent) =>
        graphic.Colour = (ShowsEventArt ? atEvent : standard) ?? graphic.Colour;
}
