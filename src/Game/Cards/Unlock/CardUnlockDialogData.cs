using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CardUnlockDialogData : ViewDataTemplate, IDialogViewData;
