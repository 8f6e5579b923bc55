using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardsDetailDialogData : ViewDataTemplate, IDialogViewData;
