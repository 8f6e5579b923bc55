using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LinkConflictDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString cloudDataLabelLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString accountSharingExplanationLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString episodeCountLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString dateFormatLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString localDataLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}
