using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile for sound or for music. Icon, word and switch change together.</summary>
public sealed class AudioSwitch : Component
{
    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private Label stateLabel = null!;

    [Authored]
    private SceneObject onLook = null!;

    [Authored]
    private SceneObject offLook = null!;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    public void Show(string name, bool isOn, SharedViewData texts)
    {
        nameLabel.Text = name + ":";
        stateLabel.Text = isOn ? texts.localizedOn : texts.localizedOff;
        (onLook.IsActiveSelf, offLook.IsActiveSelf) = (isOn, !isOn);
    }
}
