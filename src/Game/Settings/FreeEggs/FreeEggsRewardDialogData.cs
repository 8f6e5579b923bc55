using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FreeEggsRewardDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
    public LocalizableString titleLabelLoc = null!;
    public LocalizableString facebookThanksMessageLoc = null!;
    public LocalizableString instagramThanksMessageLoc = null!;
    public LocalizableString twitterThanksMessageLoc = null!;
}
