namespace Vantor;

/// <summary>The developers' bubble for the crates that customers bring.</summary>
public sealed partial class NotificationHubView
{
    private CustomerBreakpointGachaNotificationController? customerBreakpointController;

    public void StartCustomerBreakpointGachaDebug() => customerBreakpointController?.ShowForDebug();

    public void StopCustomerBreakpointGachaDebug() => customerBreakpointController?.HideForDebug();

    private void AddCustomerBreakpointController() =>
        customerBreakpointController = AddController(new CustomerBreakpointGachaNotificationController(), notificationStackRight);
}
