/*
 * Init copies the picture and the localized name once, so a later change to either needs another
 * call.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Says what a crate is paid with.</summary>
public sealed class GachaInfoView : ViewTemplate
{
    [Authored]
    private Sprite iconSprite = null!;

    [Authored]
    private Label titleLabel = null!;

    public void Init(GachaInfoViewData viewData) =>
        (iconSprite.Picture, titleLabel.Text) = (viewData.sprite, viewData.localizedName);
}
