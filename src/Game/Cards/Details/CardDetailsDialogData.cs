using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CardDetailsDialogData : ViewDataTemplate, IFtueHintDisplayViewData;
