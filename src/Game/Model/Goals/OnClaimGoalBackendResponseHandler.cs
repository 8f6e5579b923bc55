/*
 * Callback shape for handlers that take one reward payload and return nothing.
 */
namespace Vantor;

public delegate void OnClaimGoalBackendResponseHandler(GoalRewardPayload payload);
