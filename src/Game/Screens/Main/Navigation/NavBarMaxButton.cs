using Tessaro.Engine;

namespace Vantor;

/// <summary>Keeps the MAX button disabled until the season reveals it.</summary>
public sealed class NavBarMaxButton : CorrallableElement
{
    [Authored]
    private TzoButton button = null!;

    public override string corralId => "NAVBAR_Max";

    public override bool isCorralled => !button.isEnabled;

    public override void ToggleCorral(bool activateCorral) => button.SetEnabled(!activateCorral);
}
