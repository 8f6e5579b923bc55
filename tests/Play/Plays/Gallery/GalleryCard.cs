using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A card on the gallery's shelf; the paginator counts these as pages.</summary>
internal class GalleryCard : Component, IHideable, IPageable
{
    [Authored]
    private Sprite icon = null!;

    public bool isHidden => !Object.IsActiveSelf;

    public void Show(Picture picture) => icon.Picture = picture;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}
