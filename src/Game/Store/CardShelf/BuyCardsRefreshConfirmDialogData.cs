using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BuyCardsRefreshConfirmDialogData : ViewDataTemplate, IDialogViewData;
