using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FreeEggsSettingsButtonSectionData : ViewDataTemplate
{
    public LocalizableString followUsLabelLoc = null!;
}
