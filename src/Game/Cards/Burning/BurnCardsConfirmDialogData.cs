using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardsConfirmDialogData : ViewDataTemplate, IDialogViewData;
