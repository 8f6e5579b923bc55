/*
 * Maps a content record to slots between 0 and 19, nesting playthroughs, starting currencies,
 * requirement increments and exchange rates, and linking gachas, offers and schemes by id.
 */
namespace Vantor;

/// <summary>
/// Arguments follow the constructor, not the slots: 11 comes between 4 and 5, and 12 comes after 14
/// and 15, while 13 is not used. RequiredTable at 4 and 10 gives one nested table, where Tables at
/// 1 and 3 gives a list. Keep slot, getter and position together when editing, since most
/// neighbours share a type.
/// </summary>
public sealed class VantorContentFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorContentData>(row =>
        new(
            row.Text(0, content => content.id),
            row.Tables(1, new PlaythroughFlatBufferDataProvider(), content => content.playthroughDatas),
            row.Enum(2, content => content.seasonPlaythroughStyle, SeasonPlaythroughStyleBuffer.LoopingSequential),
            row.Tables(3, new CurrencyAmountFlatBufferDataProvider(), content => content.startingCurrencyAmounts),
            row.RequiredTable(4, new BusinessRequirementIncrementFlatBufferDataProvider(), content =>
                content.requirementIncrements
            ),
            row.Text(11, content => content.dataName),
            row.Text(5, content => content.timerGachaId),
            row.Text(6, content => content.FTUEGachaId),
            row.Text(7, content => content.videoAdMultiplierId),
            row.Texts(8, content => content.currencyBonusIds),
            row.Texts(9, content => content.incrementingProductIds),
            row.RequiredTable(10, new ContentExchangeRateFlatBufferDataProvider(), content => content.contentExchangeRates),
            row.Text(14, content => content.vantorEventId),
            row.Texts(15, content => content.storeCategoryIds),
            row.Texts(12, content => content.offerIds),
            row.Long(16, content => content.buyCardsRefreshTime),
            row.Text(17, content => content.buyCardsInputCurrencyId),
            row.Text(18, content => content.videoAdForCurrencyId),
            row.Texts(19, content => content.schemeIdsInUnlockOrder)
        )
    );
