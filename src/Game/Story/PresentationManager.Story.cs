using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>What scenes and lessons need of the presentations.</summary>
public sealed partial class PresentationManager
{
    public void HandleTrackwellDialogEvent(
        string plotpointId,
        int plotpointIndex,
        int plotpointScreen,
        int totalDialog,
        int duration
    )
    {
        var name = Services.screenController.content.vantorEvent?.eventData.id + plotpointId;
        Trackwell.Instance.SendEvent(new DialogEvent(name, plotpointIndex, plotpointScreen, totalDialog, duration));
    }

    /// <returns>The tutorial's lesson about a card, not yet queued. Null if the card isn't new.</returns>
    public IPresentable? InitCardUnlockFtuePresentation(VantorCurrencyData cardData) =>
        IsNewCardInRewardsResult(cardData) ? new FtueNewCardDumpsterPresentation(Services, cardData.id) : null;
}
