using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;

namespace Vantor;

/// <summary>What testers see above the title screen, in an environment with <c>enhancedDebugView</c>.</summary>
public sealed partial class Loader
{
    /// <summary>Null in every other environment.</summary>
    private VantorLoadingDebugView? debugView;

    private void ShowDebugView(Action next)
    {
        var environment = BuiltInConfiguration.Current.Environment;
        if (environment.EnhancedDebugView && MakeDebugView() is { } view)
        {
            debugView = view;
            lifetime.OnEnd(() =>
            {
                view.Object.Destroy();
                debugView = null;
            });
            view.environmentConfiguration = environment;
            view.AddAllOutputItems();
            view.Enable(PlayerID.GetPlayerID(), ApplicationUtilities.version);
            view.outputBackendUrl.SetItem(Backend.serviceBaseUrl);
        }

        next();
    }

    private VantorLoadingDebugView? MakeDebugView() =>
        embedded!
            .Borrow(bundle => bundle.Make(nameof(VantorLoadingDebugView), Stage.Get<Screen>().Canvas, StartupDepth.DebugView))
            ?.Get<VantorLoadingDebugView>();
}
