using Tessaro.Engine;

namespace Vantor;

/// <summary>Keeps every tap away from the game while it is enabled. Armed, it reports the next one.</summary>
public sealed class InputBlockerView : ViewTemplate, IToggleable, IPressHandler
{
    [Authored]
    private TapArea button = null!;

    private Action? onTapped;

    public bool isEnabled => !button.IsCulled;

    /// <summary>Reports one tap; later ones are swallowed until it is armed again.</summary>
    public void Init(Action? onTapped) => this.onTapped = onTapped;

    public void Enable() => button.IsCulled = false;

    public void Disable() => button.IsCulled = true;

    public override void Cleanup() => onTapped = null;

    void IPressHandler.OnPointerClick(PointerEvent pointer)
    {
        var armed = onTapped;
        onTapped = null;
        armed?.Invoke();
    }
}
