namespace Vantor;

/// <summary>Throws the offer away unwatched.</summary>
public sealed class VantorTrashVideoAdForCurrencyAction(
    VantorContent content,
    IVideoAdCurrencyData data,
    ITimerService timerService
) : VantorCollectCurrencyFromVideoAdActionBase(content, data, timerService);
