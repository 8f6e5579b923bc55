using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CrystalCrateProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
