using Tessaro.Engine;

namespace Vantor;

/// <summary>A tab of the <see cref="CheatScreen"/>, and the page that belongs to it.</summary>
public sealed class CheatTabButton : Component
{
    [Authored]
    private TzoButton tabButton = null!;

    [Authored]
    private SceneObject displayPanel = null!;

    public event Action<CheatTabButton>? onPress;

    public void Select() => Show(true);

    public void Deselect() => Show(false);

    public void HandlePress()
    {
        onPress?.Invoke(this);
        Select();
    }

    protected override void OnCreated() => tabButton.onClick += HandlePress;

    private void Show(bool isSelected)
    {
        displayPanel.IsActiveSelf = isSelected;
        tabButton.SetOn(isSelected);
    }
}
