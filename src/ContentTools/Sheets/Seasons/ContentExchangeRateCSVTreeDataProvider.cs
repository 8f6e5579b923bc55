using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class ContentExchangeRateCSVTreeDataProvider()
    : CSVTreeDataProvider<ContentExchangeRateData>(
        Id("cardScalingValueId", "ExchangeRate"),
        Id("currencyScalingValueId", "ExchangeRate"),
        Id("burnCardsExchangeRateId", "ExchangeRate"),
        Id("tradesExchangeRateId", "ExchangeRate"),
        Id("buyCardsExchangeRateId", "ExchangeRate"),
        ListOf<PurchaseCardsScalingValueData, PurchaseCardsScalingValueCSVTreeDataProvider>("buyCardsScalingValueData")
            .As("purchaseCardsScalingValueData"),
        Id("notEnoughCurrencyExchangeRateId", "ExchangeRate")
    );
