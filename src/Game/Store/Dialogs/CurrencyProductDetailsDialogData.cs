using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CurrencyProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
