using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardsRewardDialogData : ViewDataTemplate, IDialogViewData;
