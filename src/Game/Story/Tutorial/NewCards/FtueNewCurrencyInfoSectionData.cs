/*
 * Holds the texts that explain beer, eggs and support cards. The two ids are plain strings to
 * match a currency against, and the rest are localized. The support card text is a format that
 * takes the power's name and its multiplier.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCurrencyInfoSectionData : ViewDataTemplate
{
    [Authored]
    public string beerId { get; private set; } = null!;

    [Authored]
    public string eggId { get; private set; } = null!;

    [Authored("beerLocId")]
    public LocalizableString localizedBeer { get; private set; } = null!;

    [Authored("beerInfoId")]
    public LocalizableString localizedBeerInfo { get; private set; } = null!;

    [Authored("eggLocId")]
    public LocalizableString localizedEgg { get; private set; } = null!;

    [Authored("eggInfoId")]
    public LocalizableString localizedEggInfo { get; private set; } = null!;

    [Authored("supportCardInfoId")]
    public LocalizableString localizedSupportCardInfo { get; private set; } = null!;
}
