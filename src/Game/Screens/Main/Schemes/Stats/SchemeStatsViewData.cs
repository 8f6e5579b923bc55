/*
 * Holds the authored texts of the scheme statistics and hands them out as plain strings. Each
 * private field is filled by authoring and read through its own property, which converts the
 * LocalizableString at every read instead of keeping the result.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeStatsViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString eventTitleLocId = null!;

    [Authored]
    private LocalizableString totalLabelLocId = null!;

    [Authored]
    private LocalizableString perSecondLabelLocId = null!;

    [Authored]
    private LocalizableString schemesAutomatedLabelLocId = null!;

    public string localizedTitleName => titleLocId;

    public string localizedEventTitleName => eventTitleLocId;

    public string localizedTotalLabel => totalLabelLocId;

    public string localizedPerSecondLabel => perSecondLabelLocId;

    public string localizedSchemesAutomatedLabel => schemesAutomatedLabelLocId;
}
