/*
 * Holds the title and body that DeleteAccountConfirmationDialog fetches by this type and shows.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DeleteAccountConfirmationImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString titleText { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyText { get; private set; } = null!;
}
