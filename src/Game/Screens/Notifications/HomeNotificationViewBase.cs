using Tessaro.Engine;

namespace Vantor;

/// <summary>A bubble at the edge of the alley that calls for the player.</summary>
public abstract class HomeNotificationViewBase : ViewTemplate
{
    public event Action<HomeNotificationViewBase>? onPress;

    [Authored]
    protected TzoButton? button { get; private set; }

    public void Init()
    {
        if (button is { } pressable)
            lifetime.Follow(pressable, nameof(pressable.onClick), HandleButtonPress);
    }

    public virtual void HandleButtonPress() => onPress?.Invoke(this);
}
