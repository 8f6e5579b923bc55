using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class FeatureGateCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<FeatureGateData>(
        Key("FeatureGate"),
        Text("dataName"),
        Id("contentId", "VantorContent"),
        IdOrEmpty("requiredEpisodeId", "Episode"),
        EnumOf<FeatureName>("feature").As("featureName"),
        Bool("isEnabled")
    );
