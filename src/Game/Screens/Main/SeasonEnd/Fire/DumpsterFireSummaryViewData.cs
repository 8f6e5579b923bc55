/*
 * Holds just a title as authored view data, without logic.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DumpsterFireSummaryViewData : ViewDataTemplate
{
    public LocalizableString localizedTitle = null!;
}
