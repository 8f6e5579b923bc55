using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BuyCardsDialogData : ViewDataTemplate, IDialogViewData;
