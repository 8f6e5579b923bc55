using Tessaro.Engine;

namespace Vantor;

/// <summary>The little crate that hops on the store's tab while the free crate is ready, and leads to it.</summary>
public sealed class TimerGachaNotificationView : HideableView
{
    private ScreenServices services = null!;

    public event Action? onButtonPressed;

    /// <summary>What a tutorial lifts above its shade.</summary>
    [Authored]
    public LayerableComponentSet layerableAll { get; private set; } = new();

    [Authored]
    public TzoButton button { get; private set; } = null!;

    public Transform buttonContainer => button.Transform;

    public void Init(ScreenServices services)
    {
        this.services = services;
        button.onClick += HandleButtonPressed;
    }

    /// <summary>Like the tabs, it keeps the player in the alley while a goal is claimed.</summary>
    public void HandleButtonPressed()
    {
        if (services.screenController.navBar.isGoalBeingClaimed)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.CLICK_BOTTOMBAR);
        onButtonPressed?.Invoke();
    }
}

[Authored]
public sealed class TimerGachaNotificationViewData : ViewDataTemplate;
