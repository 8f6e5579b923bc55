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

    private void MakeNewCardLesson(VantorCurrencyData cardData, ref IPresentable? lesson)
    {
        if (IsNewCardInRewardsResult(cardData))
            lesson = new FtueNewCardDumpsterPresentation(Services, cardData.id);
    }
}
