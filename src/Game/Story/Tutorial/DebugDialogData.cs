using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class DebugDialogData : ViewDataTemplate, IDialogViewData;
