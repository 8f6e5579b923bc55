/*
 * Maps a feature gate to slots 0 to 5 in constructor order; SellCards is a fixed argument, while
 * the gate's feature comes from the getter.
 */
namespace Vantor;

public sealed class FeatureGateFlatBufferDataProvider()
    : FlatBufferDataProvider<FeatureGateData>(row =>
        new(
            row.Text(0, gate => gate.id),
            row.Text(1, gate => gate.dataName),
            row.Text(2, gate => gate.contentId),
            row.Text(3, gate => gate.requiredEpisodeId),
            row.Enum(4, gate => gate.featureName, FeatureBuffer.SellCards),
            row.Bool(5, gate => gate.isEnabled)
        )
    );
