using Tessaro.Engine;

namespace Vantor;

/// <summary>One row of the open filter.</summary>
public sealed class CardsFilterButton : Component
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label label = null!;

    [Authored]
    private SceneObject checkmark = null!;

    public event Action<CardFilterType>? onPress;

    [Authored]
    public CardFilterType character { get; private set; }

    public string localizedName => label.Text;

    public void Init() => button.onClick += () => onPress?.Invoke(character);

    public void SetChecked(bool isChecked) => checkmark.IsActiveSelf = isChecked;
}
