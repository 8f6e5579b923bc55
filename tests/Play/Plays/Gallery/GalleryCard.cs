using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Something on the gallery's shelf, of which the paginator counts the pages.</summary>
internal class GalleryCard : Component, IHideable, IPageable
{
    [Authored]
    private Sprite icon = null!;

    public bool isHidden => !Object.IsActiveSelf;

    public void Show(Picture picture) => icon.Picture = picture;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}
