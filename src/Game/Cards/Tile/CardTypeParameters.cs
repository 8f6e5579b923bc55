/*
 * Pairs one currency type with the text and colours of its kind tag; CardTagParameters finds the
 * entry by cardType and CardTags draws it.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The tag that names a card's kind.</summary>
[Authored]
public sealed class CardTypeParameters
{
    [Authored]
    public VantorCurrencyType cardType { get; private set; }

    [Authored]
    public LocalizableString cardTypeLocId { get; private set; } = new();

    [Authored]
    public Colour cardTypeLabelColor { get; private set; }

    [Authored]
    public Colour cardTypeBackgroundColor { get; private set; }
}
