/*
 * Gives typed shortcuts to ViewDataManager.GetOrCreate, each fixing the view data type, the static
 * data type where there is one, and whether an event may override the result. Rarities and
 * characters pass false for that, the others true.
 */
namespace Vantor;

/// <summary>The names and pictures of things, by their ids. During an event they are the event's.</summary>
public static class ViewDataLookups
{
    public static CurrencyViewData OfCurrency(this ViewDataManager views, string currencyId) =>
        views.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>(currencyId, overrideInEvent: true);

    public static CardViewData OfCard(this ViewDataManager views, string cardId) =>
        views.GetOrCreate<CardViewData, VantorCurrencyData>(cardId, overrideInEvent: true);

    public static RarityViewData OfRarity(this ViewDataManager views, string rarityId) =>
        views.GetOrCreate<RarityViewData, VantorRarityData>(rarityId, overrideInEvent: false);

    /// <summary>
    /// A card without a rarity id is looked up under an empty id, not null.
    /// </summary>
    public static RarityViewData OfRarity(this ViewDataManager views, VantorCurrency card) =>
        views.OfRarity(card.currencyData.rarityId ?? "");

    /// <summary>
    /// Names no static data type, so the modifier category itself is passed as the id, with an
    /// empty asset name.
    /// </summary>
    public static BonusSlotViewData OfBonus(this ViewDataManager views, string modifierCategory) =>
        views.GetOrCreate<BonusSlotViewData>(modifierCategory, "", overrideInEvent: true);

    public static CharacterViewData OfCharacter(this ViewDataManager views, string characterId) =>
        views.GetOrCreate<CharacterViewData, VantorCharacterData>(characterId, overrideInEvent: false);

    public static SchemeViewData OfScheme(this ViewDataManager views, string schemeId) =>
        views.GetOrCreate<SchemeViewData, VantorSchemeData>(schemeId, overrideInEvent: true);
}
