/*
 * Names the steps of a probe's count, from before it is subscribed to after its removal.
 */
namespace Vantor.Bench;

internal enum ProbeState
{
    None,
    Ready,
    Running,
    Waiting,
    Finished,
    AfterRemove,
}
