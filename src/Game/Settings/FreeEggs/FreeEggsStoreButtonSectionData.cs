using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FreeEggsStoreButtonSectionData : ViewDataTemplate
{
    public LocalizableString buttonLabelLoc = null!;
    public LocalizableString freeEggsLabelLoc = null!;
}
