using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardsInfoDialogData : ViewDataTemplate, IDialogViewData;
