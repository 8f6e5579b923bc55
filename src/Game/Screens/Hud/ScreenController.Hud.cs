using Tessaro.Engine;

namespace Vantor;

/// <summary>The bar at the top, and the corral that reveals the screen step by step.</summary>
public sealed partial class ScreenController
{
    public CurrencyBarView currencyBar { get; private set; } = null!;

    private void LoadCurrencyBar()
    {
        currencyBar = contentLifetime.AddView<CurrencyBarView>(services);
        currencyBar.Init(services, content);
        currencyBar.onCurrencyAddButtonPress += HandleCurrencyAddButtonPress;
        currencyBar.onSettingsButtonPress += HandleSettingsButtonPress;
        PlaceBar(currencyBar);
    }

    private void HandleSettingsButtonPress() => services.OpenDialog<SettingsDialog>(dialog => dialog.Init(services));

    private void UpdateCurrencyBar(ScreenId screenId)
    {
        if (currencyBar is { IsAlive: true })
            currencyBar.UpdateForScreen(screenId);
    }

    private void LoadCorral(Episode episode)
    {
        var corral = services.corralManager;
        corral.Init(episode, Stage.Get<Screen>().Camera, services.userData, services.dataManager, services.currencyManager);
        seasonLifetime.OnEnd(corral.Cleanup);
        corral.Register(navBar);
        corral.Register(currencyBar);
        currencyBar.RegisterCorralables();
    }

    private void FollowGoalClaims(Episode episode)
    {
        currencyBar.SetGoalClaimState(false);
        seasonLifetime.Follow(episode, nameof(episode.onClaimGoal), () => currencyBar.SetGoalClaimState(false));
        seasonLifetime.Follow(episode, nameof(episode.onClaimGoalFailed), HandleGoalCrateMissing);
    }

    private void HandleGoalCrateMissing()
    {
        currencyBar.SetGoalClaimState(false);
        ShowCrateMissingNotice();
    }
}
