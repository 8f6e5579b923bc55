/*
 * Describes the multiplier by two durations in seconds and the modifier that applies meanwhile.
 */
namespace Vantor;

public interface IVideoAdMultiplierData : IVantorStaticData, IModifierData
{
    long duration { get; }

    long maxDuration { get; }

    ModifierData modifier { get; }
}
