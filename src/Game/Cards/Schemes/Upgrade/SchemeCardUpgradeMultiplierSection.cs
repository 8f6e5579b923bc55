using Tessaro.Engine;

namespace Vantor;

public sealed class SchemeCardUpgradeMultiplierSection : GenericDialogSectionBase
{
    [Authored]
    private ValueStep multipliers = null!;

    public void Init(string oldMultiplier, string newMultiplier) => multipliers.Show(oldMultiplier, newMultiplier);
}
