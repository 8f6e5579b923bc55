using Tessaro.Engine;

namespace Vantor;

/// <summary>The data of a section whose buttons get their colour from code: a look for each colour.</summary>
public abstract class GenericDialogButtonBaseData : ViewDataTemplate
{
    [Authored]
    public AnimatorController greenButtonController { get; private set; } = null!;

    [Authored]
    public AnimatorController redButtonController { get; private set; } = null!;

    [Authored]
    public AnimatorController yellowButtonController { get; private set; } = null!;

    [Authored]
    public AnimatorController blueButtonController { get; private set; } = null!;
}
