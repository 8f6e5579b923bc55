/*
 * Holds the authored texts of the rating question: two prompt lines and a button caption.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RateAppContentsViewData : ViewDataTemplate
{
    public LocalizableString promptTextLine1LocId = null!;
    public LocalizableString promptTextLine2LocId = null!;
    public LocalizableString buttonLabelLocId = null!;
}
