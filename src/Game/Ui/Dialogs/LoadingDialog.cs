using Tessaro.Engine;

namespace Vantor;

/// <summary>Shown while the game waits for a purchase or a crate. Only its owner can close it, not the player.</summary>
public sealed class LoadingDialog : PopupView, IDialog
{
    [Authored]
    private Sprite loadingSpriteRenderer = null!;

    public void Init(Picture? loadingIcon) => loadingSpriteRenderer.Picture = loadingIcon;
}
