/*
 * Holds a single localizable text as authored view data, without logic.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DumpsterFireRewardViewData : ViewDataTemplate
{
    public LocalizableString localizedRemaining = null!;
}
