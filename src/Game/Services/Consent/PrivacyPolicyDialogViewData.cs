using Tessaro.Engine;

namespace Vantor;

/// <summary>The dialog that asks a player inside the game, when the terms have changed.</summary>
[Authored]
public sealed class PrivacyPolicyDialogViewData : ViewDataTemplate, IDialogViewData
{
    [Authored, Layer]
    public int overrideLayer { get; private set; }

    [Authored]
    public PrivacyPolicyDialogData texts { get; private set; } = null!;
}
