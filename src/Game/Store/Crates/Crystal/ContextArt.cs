using Tessaro.Engine;

namespace Vantor;

/// <summary>Gives a view the art of the alley or that of an event. What its data leaves out stays the template's.</summary>
public readonly record struct ContextArt(bool ShowsEventArt)
{
    public void Show(Sprite sprite, Picture? standard, Picture? atEvent) =>
        sprite.Picture = (ShowsEventArt ? atEvent : standard) ?? sprite.Picture;

    public void Tint(Graphic graphic, Colour? standard, Colour? atEvent) =>
        graphic.Colour = (ShowsEventArt ? atEvent : standard) ?? graphic.Colour;
}
