using Tessaro.Engine;

namespace Vantor;

/// <summary>The plus beside an amount.</summary>
public sealed class AddCurrencyButton : CorrallableElement
{
    [Authored]
    private TzoButton button = null!;

    public event Action? onPress;

    public override bool isCorralled => !button.isEnabled;

    public void SetAnimationController(AnimatorController controller) => button.animatorController = controller;

    public override void ToggleCorral(bool activateCorral)
    {
        button.Object.IsActiveSelf = !activateCorral;
        button.SetEnabled(!activateCorral);
    }

    protected override void OnCreated() => button.onClick += () => onPress?.Invoke();
}
