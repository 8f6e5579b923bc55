/*
 * Holds the tutorial dialog's title and its colour, which is white by default.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DumpsterFireFtuePromptDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString localizedTitle = null!;
    public Colour titleColor = Colour.White;
}
