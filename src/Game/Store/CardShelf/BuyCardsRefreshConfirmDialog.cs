using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks before the cards on sale are replaced ahead of time.</summary>
public sealed class BuyCardsRefreshConfirmDialog : ClosableDialog
{
    [Authored]
    private TzoButton refreshButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    /// <summary>Another name for <see cref="ClosableDialog.onClosePress"/>.</summary>
    public event Action? onClosedDialog
    {
        add => onClosePress += value;
        remove => onClosePress -= value;
    }

    public event Action? onRefreshPress;

    public void Init(ScreenServices services)
    {
        this.services = services;
        closeButton.onClick += HandleClosePress;
        refreshButton.onClick += HandleRefreshPress;
    }

    private void HandleRefreshPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        onRefreshPress?.Invoke();
    }
}

[Authored]
public sealed class BuyCardsRefreshConfirmDialogData : ViewDataTemplate, IDialogViewData;
