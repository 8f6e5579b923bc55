/*
 * Reads an offer that is paid for with an in-game currency amount. Common values go through the
 * constructor, while conditions, currency and cost are set by the initializer afterwards.
 */
namespace Vantor;

/// <summary>
/// Argument order follows the constructor, not the slots: startTime and endTime come from 13 and
/// 14, then duration from 12. Neighbouring arguments of one type can be swapped without a compile
/// error, so move a slot number and its lambda together. Slot 19 is not read.
/// </summary>
public sealed class NonPremiumOfferFlatBufferDataProvider()
    : FlatBufferDataProvider<NonPremiumOfferData>(row =>
        new(
            row.Text(0, offer => offer.id),
            row.Text(6, offer => offer.dataName),
            row.Bool(1, offer => offer.isActive),
            row.Text(2, offer => offer.rewardId),
            row.Enum(3, offer => offer.productType, ProductTypeBuffer.PremiumConsumable),
            row.Text(7, offer => offer.nameLocId),
            row.Text(8, offer => offer.descLocId),
            row.Enums<OfferTrigger, OfferTriggerBuffer>(9, offer => offer.triggers),
            row.Long(13, offer => offer.startTime),
            row.Long(14, offer => offer.endTime),
            row.Long(12, offer => offer.duration),
            row.Int(15, offer => offer.maxActivations),
            row.Text(22, offer => offer.discountBadgeLineALocId),
            row.Text(23, offer => offer.discountBadgeLineBLocId),
            row.Bool(16, offer => offer.showTimer),
            row.Text(17, offer => offer.backgroundColor),
            row.Int(18, offer => offer.sizeContainer),
            row.Int(20, offer => offer.purchaseLimit),
            row.Enum(21, offer => offer.offerType, OfferTypeBuffer.CharacterOffer),
            row.Enums<OfferDisplay, OfferDisplayBuffer>(11, offer => offer.displays)
        )
        {
            conditionIds = row.Texts(10, offer => offer.conditionIds),
            currencyId = row.Text(4, offer => offer.currencyId),
            cost = row.Double(5, offer => offer.cost),
        }
    );
