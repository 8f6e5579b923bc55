using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorContentCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorContentData>(
        Text("dataName"),
        IdOrEmpty("timerGachaId", "Reward"),
        IdOrEmpty("FTUEGachaId", "Reward"),
        Id("videoAdMultiplierId", "VideoAdMultiplier"),
        Id("videoAdForCurrencyId", "VideoAdForCurrency"),
        Ids("currencyBonusIds", "CurrencyBonus"),
        Ids("incrementingProductIds", "Product"),
        Ids("offerIds", "Product"),
        OneOf<ContentExchangeRateData, ContentExchangeRateCSVTreeDataProvider>("contentExchangeRates")
            .As("contentExchangeRateData"),
        Long("buyCardsRefreshTime", atLeast: 5900),
        Id("buyCardsInputCurrencyId", "Currency"),
        IdOrEmpty("vantorEventId", "VantorEvent"),
        Ids("storeCategoryIds", "StoreCategory"),
        Key("VantorContent"),
        ListOf<PlaythroughData, PlaythroughCSVTreeDataProvider>("playthroughDatas"),
        EnumOf<SeasonPlaythroughStyle>("seasonPlaythroughStyle"),
        ListOf<CurrencyAmount, CurrencyAmountCSVTreeDataProvider>("startingCurrencyAmounts"),
        OneOf<BusinessRequirementIncrementData, BusinessRequirementIncrementCSVTreeDataProvider>("requirementIncrements"),
        Always("schemeIdsInUnlockOrder", Array.Empty<string>())
    );
