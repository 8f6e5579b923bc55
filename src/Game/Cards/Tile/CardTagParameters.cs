/*
 * Maps a card's rarity and its currency type to the colours, the kind text and the x positions of
 * its two tags. The two Find-based getters do the lookup in the authored arrays, and the other
 * getters each pick one value from the entry they return. A missing entry is replaced by a fresh
 * one with default values, so callers need no null check. CardTags reads the values each time it
 * shows a card.
 */
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Colours and places of a card's rarity tag and kind tag. What isn't listed is transparent and centred.</summary>
[Authored]
public abstract class CardTagParameters : DataAsset
{
    [Authored]
    private CardRarityParameter[] cardRarityParameters = [];

    [Authored]
    private CardTypeParameters[] cardTypesParameters = [];

    /// <summary>
    /// Find returns the first match, so with a duplicate id the later entry has no effect. The
    /// fallback is a new object per call and isn't added to the array.
    /// </summary>
    public CardRarityParameter GetCardRarityParameterForRarityID(string rarityID) =>
        Array.Find(cardRarityParameters, entry => entry.rarityID == rarityID) ?? new();

    public CardTypeParameters GetCardTypeParameterForCurrencyType(VantorCurrencyType currencyType) =>
        Array.Find(cardTypesParameters, entry => entry.cardType == currencyType) ?? new();

    public Colour GetRarityLabelBackgroundColorForRarityId(string rarityID) =>
        GetCardRarityParameterForRarityID(rarityID).rarityLabelBackgroundColor;

    public Colour GetRarityLabelColorForRarityId(string rarityID) => GetCardRarityParameterForRarityID(rarityID).rarityLabelColor;

    public Colour GetTypeLabelBackgroundColorForCurrencyType(VantorCurrencyType currencyType) =>
        GetCardTypeParameterForCurrencyType(currencyType).cardTypeBackgroundColor;

    public Colour GetTypeLabelColorForCurrencyType(VantorCurrencyType currencyType) =>
        GetCardTypeParameterForCurrencyType(currencyType).cardTypeLabelColor;

    /// <summary>
    /// Replaces X and keeps the caller's Y and Z: with an authored X of 40, (5, 10, 0) becomes (40,
    /// 10, 0).
    /// </summary>
    public Vector3 GetRarityLabelXPositionForRarityId(string rarityID, Vector3 position) =>
        position with
        {
            X = GetCardRarityParameterForRarityID(rarityID).rarityContainerXPosition,
        };

    /// <summary>
    /// The kind tag's place also depends on the rarity, not on the currency type.
    /// </summary>
    public Vector3 GetTypeLabelXPositionForRarityId(string rarityID, Vector3 position) =>
        position with
        {
            X = GetCardRarityParameterForRarityID(rarityID).cardTypeContainerXPosition,
        };
}

/// <summary>How the two tags of a card look for one rarity.</summary>
[Authored]
public sealed class CardRarityParameter
{
    [Authored]
    public string rarityID { get; private set; } = null!;

    [Authored]
    public Colour rarityLabelColor { get; private set; }

    [Authored]
    public Colour rarityLabelBackgroundColor { get; private set; }

    [Authored]
    public float rarityContainerXPosition { get; private set; }

    [Authored]
    public float cardTypeContainerXPosition { get; private set; }
}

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
