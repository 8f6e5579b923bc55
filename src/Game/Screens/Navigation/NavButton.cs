using Tessaro.Engine;

namespace Vantor;

/// <summary>The tab of one screen in the navigation bar.</summary>
public sealed class NavButton : CorrallableElement
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private BaseBadgeController[] badgeControllers = [];

    public event Action<ScreenId>? onPress;

    /// <summary>The player clicks the tab before the season opens it.</summary>
    public event Action? onLockedPress;

    [Authored]
    public ScreenId screenId { get; private set; }

    public override string corralId => CorralManager.ID_NAVBAR_PREFIX + screenId;

    public override bool isCorralled => !button.isEnabled;

    public bool isSelected => button.isOn;

    public void Select() => button.SetOn(true);

    public void Deselect() => button.SetOn(false);

    public override void ToggleCorral(bool activateCorral)
    {
        button.SetEnabled(!activateCorral);
        foreach (var badge in badgeControllers)
            badge.Init(); // a disabled button shows no badge
    }

    protected override void OnCreated()
    {
        button.onClick += () => onPress?.Invoke(screenId);
        button.onDisabledClick += () => onLockedPress?.Invoke();
    }
}
