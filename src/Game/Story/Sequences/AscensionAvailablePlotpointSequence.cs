namespace Vantor;

/// <summary>Follows the claim that lights the season's dumpster button.</summary>
public sealed class AscensionAvailablePlotpointSequence(AscensionAvailablePlotpointSequenceData record)
    : PostRewardPlotpointSequence(record);
