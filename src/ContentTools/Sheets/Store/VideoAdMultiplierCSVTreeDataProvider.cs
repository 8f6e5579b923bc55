using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VideoAdMultiplierCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VideoAdMultiplierData>(
        Key("VideoAdMultiplier"),
        Text("dataName"),
        Long("duration"),
        Long("maxDuration"),
        Modifiers("modifierDatas", "Currency")
    );
