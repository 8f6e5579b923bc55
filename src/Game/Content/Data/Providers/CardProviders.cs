/*
 * Maps card, currency, rarity, bonus and exchange rate records to FlatBuffers tables, one provider
 * for each record type. A provider hands its base class a single lambda in which every call pairs
 * a slot number with a getter, so one list describes both directions. Larger records nest smaller
 * ones: a card holds upgrade levels, a level holds requirements, and a bonus holds its groups.
 * FlatBuffers finds a field by its slot, so the numbers must stay as they are for existing files
 * to remain readable.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// Rates are kept as ids, not as numbers. Only slot 6 nests tables, and its provider is created
/// anew on each run of the lambda, without the outer builder.
/// </summary>
public sealed class ContentExchangeRateFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<ContentExchangeRateData, ContentExchangeRateDataBuffer>(builder, row => new()
        {
            cardScalingValueId = row.Text(0, rates => rates.cardScalingValueId),
            currencyScalingValueId = row.Text(1, rates => rates.currencyScalingValueId),
            burnCardsExchangeRateId = row.Text(2, rates => rates.burnCardsExchangeRateId),
            tradesExchangeRateId = row.Text(3, rates => rates.tradesExchangeRateId),
            buyCardsExchangeRateId = row.Text(4, rates => rates.buyCardsExchangeRateId),
            notEnoughCurrencyExchangeRateId = row.Text(5, rates => rates.notEnoughCurrencyExchangeRateId),
            purchaseCardsScalingValueData = row.Tables(6, new PurchaseCardsScalingValueFlatBufferDataProvider(), rates =>
                rates.purchaseCardsScalingValueData
            ),
        });

/// <summary>
/// Properties are set by name, so the lines may change order freely, but the slot numbers may not.
/// </summary>
public sealed class CurrencyBonusFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<CurrencyBonusData, CurrencyBonusDataBuffer>(builder, row => new()
        {
            id = row.Text(0, bonus => bonus.id),
            currencyId = row.Text(1, bonus => bonus.currencyId),
            currencyBonusGroups = row.Tables(2, new CurrencyBonusGroupFlatBufferDataProvider(), bonus =>
                bonus.currencyBonusGroups
            ),
            rarityId = row.Text(3, bonus => bonus.rarityId),
            isActive = row.Bool(4, bonus => bonus.isActive),
            dataName = row.Text(5, bonus => bonus.dataName),
        });

/// <summary>
/// Both values are doubles passed by position: the required power first, then the amount. Swapping
/// them would compile and exchange their meaning.
/// </summary>
public sealed class CurrencyBonusGroupFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<CurrencyBonusGroup, CurrencyBonusGroupBuffer>(builder, row =>
        new(row.Double(0, group => group.currencyBonusPowerRequired), row.Double(1, group => group.amount))
    );

/// <summary>
/// The record says Purchase where the table type says Buy; the pairing is made here. Rarity comes
/// before exchange rate, and both are texts.
/// </summary>
public sealed class PurchaseCardsScalingValueFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PurchaseCardsScalingValueData, BuyCardsScalingValueDataBuffer>(builder, row =>
        new(row.Text(0, scaling => scaling.rarityId), row.Text(1, scaling => scaling.exchangeRateId))
    );

/// <summary>
/// A level consists of nothing but its list of requirements, so its cost can name several at once.
/// </summary>
public sealed class UpgradeLevelFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<UpgradeLevelData, UpgradeLevelDataBuffer>(builder, row =>
        new(row.Tables(0, new UpgradeRequirementFlatBufferDataProvider(), level => level.upgradeRequirements))
    );

/// <summary>
/// Innermost part of a card's upgrade data, reached through UpgradeLevelFlatBufferDataProvider.
/// </summary>
public sealed class UpgradeRequirementFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<UpgradeRequirement, UpgradeRequirementBuffer>(builder, row =>
        new(row.Text(0, requirement => requirement.requirementId), row.Double(1, requirement => requirement.requiredAmount))
    );

/// <summary>
/// Slots jump from 9 to 13, and nothing is supplied here for 10 to 12. Closing the gap would make
/// the last three fields look in the wrong places.
/// </summary>
public sealed class VantorCurrencyFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCurrencyData, VantorCurrencyDataBuffer>(builder, row => new()
        {
            id = row.Text(0, card => card.id),
            rarityId = row.Text(1, card => card.rarityId),
            lootValue = row.Double(2, card => card.lootValue),
            isActive = row.Bool(3, card => card.isActive),
            isContentSpecific = row.Bool(4, card => card.isContentSpecific),
            character = row.Enum(5, card => card.character, VantorCharacterBuffer.None),
            currencyType = row.Enum(6, card => card.currencyType, VantorCurrencyTypeBuffer.Scheme),
            upgradeLevelDatas = row.Tables(7, new UpgradeLevelFlatBufferDataProvider(), card => card.upgradeLevelDatas),
            modifierDatas = row.Tables(8, new ModifierFlatBufferDataProvider(), card => card.modifierDatas),
            dataName = row.Text(9, card => card.dataName),
            analyticCurrencyType = row.Enum(13, card => card.analyticCurrencyType, AnalyticCurrencyTypeBuffer.Cards),
            assetName = row.Text(14, card => card.assetName),
            associatedCharacterId = row.Text(15, card => card.associatedCharacterId),
        });

/// <summary>
/// The modifier is stored in the row itself, and other records refer to a rate by its id.
/// </summary>
public sealed class VantorExchangeRateFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorExchangeRateData, ExchangeRateDataBuffer>(builder, row =>
        new(row.Text(0, rate => rate.id), row.Double(1, rate => rate.modifier), row.Text(2, rate => rate.dataName))
    );

/// <summary>
/// Slot 2 is left out, so assetName, the third argument, comes from slot 3.
/// </summary>
public sealed class VantorRarityFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorRarityData, RarityDataBuffer>(builder, row =>
        new(row.Text(0, rarity => rarity.id), row.Text(1, rarity => rarity.dataName), row.Text(3, rarity => rarity.assetName))
    );

/// <summary>
/// Shares slots 0 to 4 with the card layout, then departs from it: dataName is 5 here and 9 there.
/// Slots 6 to 8 are not used, so analyticCurrencyType stays at 9.
/// </summary>
public sealed class VantorSimpleCurrencyFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorSimpleCurrencyData, CurrencyDataBuffer>(builder, row => new()
        {
            id = row.Text(0, currency => currency.id),
            rarityId = row.Text(1, currency => currency.rarityId),
            lootValue = row.Double(2, currency => currency.lootValue),
            isActive = row.Bool(3, currency => currency.isActive),
            isContentSpecific = row.Bool(4, currency => currency.isContentSpecific),
            dataName = row.Text(5, currency => currency.dataName),
            analyticCurrencyType = row.Enum(9, currency => currency.analyticCurrencyType, AnalyticCurrencyTypeBuffer.Cash),
            assetName = row.Text(10, currency => currency.assetName),
        });
