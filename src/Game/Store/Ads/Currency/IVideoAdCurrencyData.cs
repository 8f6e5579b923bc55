/*
 * Describes a video ad's currency offer, whose rewardId VantorCollectCurrencyFromVideoAdAction
 * claims.
 */
namespace Vantor;

public interface IVideoAdCurrencyData : IVantorStaticData
{
    string rewardId { get; }

    long minDuration { get; }

    long maxDuration { get; }
}
