using Tessaro.Engine;

namespace Vantor;

public sealed class CustomerBreakpointGachaCheatController : CheatController
{
    [Authored]
    private Function function;

    public enum Function
    {
        RewardDebugging = 0,
        StopDebugging = 1,
    }

    public override void DoCheat()
    {
        if (function == Function.RewardDebugging)
            services.screenController.notificationHub?.StartCustomerBreakpointGachaDebug();
        else
            services.screenController.notificationHub?.StopCustomerBreakpointGachaDebug();
    }
}
