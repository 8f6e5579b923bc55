/*
 * Holds the header's two number formats; the header takes episodeCompleteLabelLocId when the
 * season can end.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DumpsterFirePromptDialogHeaderData : ViewDataTemplate
{
    public LocalizableString episodeCompleteLabelLocId = null!;
    public LocalizableString episodeLabelLocId = null!;
}
