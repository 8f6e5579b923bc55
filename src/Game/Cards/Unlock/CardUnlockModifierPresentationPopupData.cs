using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CardUnlockModifierPresentationPopupData : ViewDataTemplate, IDialogViewData;
