/*
 * Signature of the handlers that VantorEventCompleteMilestoneAction calls with a milestone index.
 */
namespace Vantor;

public delegate void ActionMilestoneChanged(int newIndex);
