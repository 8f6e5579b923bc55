using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>The services that views and dialogs use while a game runs.</summary>
public sealed class ScreenServices
{
    public required GameServices game { get; init; }

    public required IGlobalUpdateManager globalUpdateManager { get; init; }

    public required IViewManager viewManager { get; init; }

    public required ViewDataManager viewDataManager { get; init; }

    public required ILayerManager layerManager { get; init; }

    public required IDialogManager dialogManager { get; init; }

    public required IAudioController audioController { get; init; }

    public required PresentationManager presentationManager { get; init; }

    public required RewardAnimationManager rewardAnimationManager { get; init; }

    public required IScreenController screenController { get; init; }

    /// <summary>None where there are no videos.</summary>
    public IVideoAdsManager? videoAdsManager { get; init; }

    /// <summary>None before the season reveals anything step by step.</summary>
    public ICorralManager? corralManager { get; init; }

    /// <summary>None where schemes have no dialogs.</summary>
    public ISchemeDialogs? schemeDialogs { get; init; }

    public VantorCurrencyManager currencyManager => game.currencyManager;

    public VantorEconomy economy => game.economy;

    public IDataManager dataManager => game.dataManager;

    public ITimerService timerService => game.timerService;
}
