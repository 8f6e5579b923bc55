using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class EpisodeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<EpisodeData>(
        Text("dataName"),
        IdOrEmpty("plotpointSequenceControllerId", "Episode", "Controller"),
        ListOf<PurchasableCardsData, PurchasableCardsCSVTreeDataProvider>("purchasableCards"),
        Key("Episode"),
        Double("startCurrencyAmount"),
        Id("startCurrencyId", "Currency"),
        ListOf<BusinessSeasonData, BusinessSeasonCSVTreeDataProvider>("businessSeasonData").As("businessSeasonDatas"),
        ListOf<GoalDataSequence, GoalDataSequenceCSVTreeDataProvider>("goalDataSequences"),
        Int("numberOfGoalsRequired"),
        Id("ascensionRewardId", "AscensionReward"),
        Always("corralConditionSetId", "")
    );
