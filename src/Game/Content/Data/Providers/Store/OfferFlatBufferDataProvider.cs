/*
 * Reads the slots common to offers into a new record, then passes row and record to a subclass
 * callback that fills in what is particular to its kind.
 */
namespace Vantor;

/// <summary>
/// T needs a parameterless constructor because the record is created here, before the callback sees
/// it.
/// </summary>
public abstract class OfferFlatBufferDataProvider<T>(Action<Row<T>, T> more) : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : BaseOfferData, new()
{
    /// <summary>
    /// Static so that the lambda given to the base constructor can call it, as no instance is
    /// available at that point.
    /// </summary>
    private static T Read(Row<T> row, Action<Row<T>, T> more)
    {
        // Slots 4, 5 and 19 are not read here. PremiumOfferFlatBufferDataProvider uses slot 5 for
        // its platform product ids.
        var offer = new T
        {
            id = row.Text(0, offer => offer.id),
            isActive = row.Bool(1, offer => offer.isActive),
            rewardId = row.Text(2, offer => offer.rewardId),
            productType = row.Enum(3, offer => offer.productType, ProductTypeBuffer.PremiumConsumable),
            dataName = row.Text(6, offer => offer.dataName),
            nameLocId = row.Text(7, offer => offer.nameLocId),
            descLocId = row.Text(8, offer => offer.descLocId),
            triggers = row.Enums<OfferTrigger, OfferTriggerBuffer>(9, offer => offer.triggers),
            conditionIds = row.Texts(10, offer => offer.conditionIds),
            displays = row.Enums<OfferDisplay, OfferDisplayBuffer>(11, offer => offer.displays),
            duration = row.Long(12, offer => offer.duration),
            startTime = row.Long(13, offer => offer.startTime),
            endTime = row.Long(14, offer => offer.endTime),
            maxActivations = row.Int(15, offer => offer.maxActivations),
            showTimer = row.Bool(16, offer => offer.showTimer),
            backgroundColor = row.Text(17, offer => offer.backgroundColor),
            sizeContainer = row.Int(18, offer => offer.sizeContainer),
            purchaseLimit = row.Int(20, offer => offer.purchaseLimit),
            offerType = row.Enum(21, offer => offer.offerType, OfferTypeBuffer.CharacterOffer),
            discountBadgeLineALocId = row.Text(22, offer => offer.discountBadgeLineALocId),
            discountBadgeLineBLocId = row.Text(23, offer => offer.discountBadgeLineBLocId),
        };
        // Runs last, so the callback finds the common properties set and may overwrite them.
        more(row, offer);
        return offer;
    }
}
