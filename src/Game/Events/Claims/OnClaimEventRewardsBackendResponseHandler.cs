/*
 * Gives the shape of a callback that takes a claim's payload and returns nothing.
 */
namespace Vantor;

public delegate void OnClaimEventRewardsBackendResponseHandler(EventRewardPayload payload);
