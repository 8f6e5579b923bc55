using System.Text.Json;

namespace Vantor;

/// <summary>
/// Switches the free crate on or off. Unless told otherwise, it also resets the prices that rise with each purchase.
/// </summary>
public sealed class EnableTimerGachaAction(
    bool isEnabled,
    ITimerService timerService,
    VantorContent content,
    bool shouldPreserveIncrementingProductData
) : IBackendAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public bool requiresResponse => false;

    public void Do()
    {
        content.vantorContentSavedData.SetTimerGachaEnabled(isEnabled);
        if (!shouldPreserveIncrementingProductData)
            content.vantorContentSavedData.ResetIncrementingProducts(timestamp);
    }

    public void HandleRemoteResponse(JsonElement response) { }
}
