using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The autopilot's dialog as the tutorial shows it: with a line of Wendel's above it.</summary>
[Authored]
public sealed class AutomationDialogFtueData : AutomationDialogData
{
    [Authored]
    public FtueHintDialogHeaderData FtueDialogHeaderViewData { get; private set; } = null!;

    [Authored("hintCopyLocId")]
    public LocalizableString localizedHintCopy { get; private set; } = null!;
}
