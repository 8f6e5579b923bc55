/*
 * Maps the set of exchange rate and scaling ids to one table row. Slots 0 to 5 hold plain ids,
 * while slot 6 holds a list of tables, each handled by the nested purchase provider, which is
 * created on each run of the lambda.
 */
namespace Vantor;

public sealed class ContentExchangeRateFlatBufferDataProvider()
    : FlatBufferDataProvider<ContentExchangeRateData>(row =>
        new()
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
        }
    );
