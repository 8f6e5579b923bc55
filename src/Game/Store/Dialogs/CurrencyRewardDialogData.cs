using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class CurrencyRewardDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString headerLocId = null!;
    public LocalizableString earnedLocId = null!;
    public LocalizableString continueButtonLocId = null!;

    public string localizedHeaderText => headerLocId;

    public string localizedEarnedText => earnedLocId;

    public string localizedContinueButtonText => continueButtonLocId;
}
