namespace Vantor;

/// <summary>An action that the queue may fold into an earlier one of its kind.</summary>
public interface IIncrementableAction : IAction
{
    /// <summary>Called on the queued action: adds the other one to it, or returns false and changes nothing.</summary>
    bool ConsolidateActions(IAction otherAction);

    bool IsActionOfType(IAction otherAction);
}
