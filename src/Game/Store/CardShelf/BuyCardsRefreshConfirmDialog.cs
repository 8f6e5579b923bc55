using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks before the cards on sale are replaced ahead of time.</summary>
public sealed class BuyCardsRefreshConfirmDialog : PopupView, IDialog
{
    [Authored]
    private TzoButton refreshButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    private ScreenServices services = null!;

    /// <summary>It asks to be closed. The subscriber removes it.</summary>
    public event Action? onClosedDialog;

    public event Action? onRefreshPress;

    public void Init(ScreenServices services)
    {
        this.services = services;
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
        closeButton.onClick += HandleClosePress;
        refreshButton.onClick += HandleRefreshPress;
    }

    public void HandleClosePress()
    {
        services.audioController.PlaySFXSound("sfx_ui_back");
        onClosedDialog?.Invoke();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    private void HandleRefreshPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        onRefreshPress?.Invoke();
    }
}
