using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VideoAdForCurrencyCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VideoAdForCurrencyData>(
        Key("VideoAdForCurrency"),
        Text("dataName"),
        Id("rewardId", "Reward"),
        Long("minDuration"),
        Long("maxDuration")
    );
