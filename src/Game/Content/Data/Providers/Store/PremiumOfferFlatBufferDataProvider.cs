/*
 * Adds platform product ids from slot 5 to the common offer fields, treating a null list as empty.
 */
namespace Vantor;

public sealed class PremiumOfferFlatBufferDataProvider()
    : OfferFlatBufferDataProvider<PremiumOfferData>(
        (row, offer) =>
            offer.platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), offer =>
                offer.platformProductIds ?? []
            )
    );
