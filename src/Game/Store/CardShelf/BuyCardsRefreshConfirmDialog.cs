using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks before the cards on sale are replaced ahead of time.</summary>
public sealed class BuyCardsRefreshConfirmDialog : PopupView, IDialog
{
    [Authored]
    private TzoButton refreshButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    /// <summary>It asks to be closed. The subscriber removes it.</summary>
    public event Action? onClosedDialog;

    public event Action? onRefreshPress;

    public void Init()
    {
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
        closeButton.onClick += HandleClosePress;
        refreshButton.onClick += () => onRefreshPress?.Invoke();
    }

    public void HandleClosePress() => onClosedDialog?.Invoke();

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }
}
