/*
 * Counts how often the engine and the update manager call one object in the same frames, for the
 * one list it was made for. Subscribe comes first, then frames run until IsFinished, then the
 * counts are read, and Unsubscribe begins the check for calls after leaving. The state goes from
 * Ready to Running at the end of a frame, to Waiting when one count reaches the minimum, and to
 * Finished once the other caller has had its turn.
 */
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>Counts the calls of the engine and those of one list of the update manager, over the same whole frames.</summary>
internal sealed class UpdateProbe(UpdateLists list) : Component, IUpdatedInEveryWay
{
    private int minimum;

    public ProbeState State { get; private set; }

    public int EngineCalls { get; private set; }

    public int ManagerCalls { get; private set; }

    public bool IsFinished => State is ProbeState.Finished;

    /// <summary>
    /// AfterRemove counts too, so that a call after leaving shows up in ManagerCalls.
    /// </summary>
    private bool IsCounting => State is ProbeState.Running or ProbeState.Waiting or ProbeState.AfterRemove;

    public void Subscribe(IGlobalUpdateManager manager, int minimumCount)
    {
        minimum = minimumCount;
        manager.Add(list, this);
        State = ProbeState.Ready;
    }

    public void Unsubscribe(IGlobalUpdateManager manager)
    {
        manager.RemoveEverywhere(this);
        State = ProbeState.AfterRemove;
    }

    public void Tick()
    {
        if (IsCounting)
            Counted(++ManagerCalls);
    }

    protected override void OnUpdate() => EngineCalled(UpdateLists.Update);

    protected override void OnFixedUpdate() => EngineCalled(UpdateLists.FixedUpdate);

    protected override void OnLateUpdate()
    {
        EngineCalled(UpdateLists.LateUpdate);
        // Starting here leaves out the frame under way, so that both counts begin with a whole
        // one.
        if (State is ProbeState.Ready)
            State = ProbeState.Running;
        else if (State is ProbeState.Waiting && list is not UpdateLists.LateUpdate)
            State = ProbeState.Finished;
    }

    private void EngineCalled(UpdateLists kind)
    {
        if (kind == list && IsCounting)
            Counted(++EngineCalls);
    }

    /// <summary>
    /// If the engine makes its late call first, the manager's count is one ahead: it reaches 100
    /// while the engine has 99, and the engine's call in the next frame ends the count at 100 each.
    /// </summary>
    private void Counted(int calls)
    {
        // Nothing follows the late calls in a frame, so there the other caller's last call ends the count.
        if (State is ProbeState.Waiting && list is UpdateLists.LateUpdate)
            State = ProbeState.Finished;
        else if (State is ProbeState.Running && calls >= minimum)
            State = ProbeState.Waiting;
    }
}

internal enum ProbeState
{
    None,
    Ready,
    Running,
    Waiting,
    Finished,
    AfterRemove,
}
