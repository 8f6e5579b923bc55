using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class WelcomeBackSectionBottomData : ViewDataTemplate
{
    public LocalizableString currencyEarnedTitleText = null!;
    public LocalizableString cashIncreasedTitleText = null!;
    public LocalizableString noBonusButtonLabel = null!;
    public LocalizableString collectFinalButtonLabel = null!;
    public LocalizableString offlineAdsMultiplierButtonLabel = null!;
    public LocalizableString watchForMoreButtonLabel = null!;
    public Colour spinnerIconColor = Colour.White;

    public Colour cashIconButtonEnabledColor = Colour.White;
    public Colour cashIconButtonDisabledColor = Colour.White;
}
