using Tessaro.Engine;

namespace Vantor;

/// <summary>Shown while a purchase or a crate is on its way. The player can't close it: its owner does.</summary>
public sealed class LoadingDialog : PopupView, IDialog
{
    [Authored]
    private Sprite loadingSpriteRenderer = null!;

    public void Init(Picture? loadingIcon)
    {
        loadingSpriteRenderer.Picture = loadingIcon;
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
    }
}
