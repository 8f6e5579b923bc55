namespace Vantor;

public sealed class NonPremiumOfferFlatBufferDataProvider()
    : OfferFlatBufferDataProvider<NonPremiumOfferData>(
        (row, offer) =>
        {
            offer.currencyId = row.Text(4, offer => offer.currencyId);
            offer.cost = row.Double(5, offer => offer.cost);
        }
    );
