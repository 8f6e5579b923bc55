using Tessaro.Engine;

namespace Vantor;

/// <summary>Lists the rewards that it was last given, once a cheat has asked for its bubble.</summary>
public sealed class CustomerBreakpointGachaNotificationController : NotificationControllerBase
{
    private RewardResult[] lastRewards = [];
    private CustomerBreakpointGachaNotificationView? notificationView;
    private Lifetime? shown;

    public void ShowForDebug()
    {
        if (notificationView is not null)
            return;

        shown = lifetime.Nested();
        notificationView = AddBubble<CustomerBreakpointGachaNotificationView>(shown);
        shown.OnEnd(() => notificationView = null);
        UpdateLabel();
    }

    public void HideForDebug() => shown?.End();

    public void HandleDebugProgressionReceivedData(RewardResult[] rewards)
    {
        lastRewards = rewards;
        UpdateLabel();
    }

    private void UpdateLabel() =>
        notificationView?.UpdateLabel(
            string.Join('\n', lastRewards.Select(reward => $"{reward.amount}x {NameOf(reward.currencyId)}"))
        );

    private string NameOf(string id)
    {
        if (services.dataManager.HasData<VantorSimpleCurrencyData>(id))
            return services.dataManager.GetData<VantorSimpleCurrencyData>(id).assetName ?? id;
        return services.currencyManager.IsVantorCurrency(id) ? services.viewDataManager.OfCard(id).localizedShortName : id;
    }
}

public sealed class CustomerBreakpointGachaNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Label textlabel = null!;

    public void UpdateLabel(string text) => textlabel.Text = text;
}

[Authored]
public sealed class CustomerBreakpointGachaNotificationViewData : ViewDataTemplate;
