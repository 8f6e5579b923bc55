using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeCardDetailsDialogData : ViewDataTemplate, IFtueHintDisplayViewData
{
    [Authored]
    public LocalizableString notInEpisodeLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString notYetStartedLocId { get; private set; } = null!;
}
