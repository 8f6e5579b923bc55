using Tessaro.Engine;

namespace Vantor;

/// <summary>For a header that has its own way back to the alley, beside the navigation bar.</summary>
public sealed class CloseCardsScreenButton : Component
{
    [Authored]
    private TzoButton button = null!;

    public event Action? onPress;

    public void Init() => button.onClick += () => onPress?.Invoke();
}
