/*
 * Describes a social page by its address, label, image and reward id.
 */
namespace Vantor;

public interface ISocialRewardData : IStaticData
{
    string rewardId { get; }

    string labelLocId { get; }

    string url { get; }

    string image { get; }
}
