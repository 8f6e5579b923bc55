using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class EpisodeCompleteConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<EpisodeCompleteConditionData>(
        Text("dataName"),
        Id("episodeId", "Episode"),
        Bool("shouldComplete"),
        Key("OfferConditionData")
    );
