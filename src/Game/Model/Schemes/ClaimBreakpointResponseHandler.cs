/*
 * Hands a claim's rewards and optional crate id to a callback.
 */
namespace Vantor;

public delegate void ClaimBreakpointResponseHandler(ClaimBreakpointResponsePayload payload);
