using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Shown while the game waits for a purchase or a crate. Only its owner can close it, not the player. It hides while a
/// sheet asks the player something, because the wait begins with the answer.
/// </summary>
public sealed class LoadingDialog : PopupView, IDialog
{
    [Authored]
    private SceneObject box = null!;

    [Authored]
    private Sprite loadingSpriteRenderer = null!;

    public void Init(Picture? loadingIcon) => loadingSpriteRenderer.Picture = loadingIcon;

    protected override void OnUpdate() => box.IsActiveSelf = !Stage.Get<SheetState>().IsOpen;
}

[Authored]
public sealed class LoadingDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private AssetReferenceSprite _loadingIcon = null!;

    public Picture? loadingIcon => _loadingIcon.asset;
}
