using Tessaro.Engine;

namespace Vantor;

public enum AscendButtonState
{
    Inactive,
    Active,
}

/// <summary>The small dumpster that catches fire when the season can end. It can be pressed in both states.</summary>
public sealed class AscendButton : Component
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private SceneObject activeObject = null!;

    [Authored]
    private SceneObject inactiveObject = null!;

    public event Action? onPress
    {
        add => button.onClick += value;
        remove => button.onClick -= value;
    }

    public AscendButtonState ascendButtonState { get; private set; }

    public void ChangeAscendButtonState(AscendButtonState state)
    {
        ascendButtonState = state;
        activeObject.IsActiveSelf = state is AscendButtonState.Active;
        inactiveObject.IsActiveSelf = state is AscendButtonState.Inactive;
    }
}
