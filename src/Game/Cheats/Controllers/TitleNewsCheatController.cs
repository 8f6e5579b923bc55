namespace Vantor;

/// <summary>Forgets which news were read, so that the next start shows them again.</summary>
public sealed class TitleNewsCheatController : CheatController
{
    public override void DoCheat() => VantorPlayerPrefs.ResetTitleNewsViewed();
}
