namespace Vantor;

/// <summary>An action that the queue may fold into an earlier one of its kind.</summary>
public interface IIncrementableAction : IAction
{
    /// <summary>Asked of the queued action: takes the other one in, or answers false and stays as it is.</summary>
    bool ConsolidateActions(IAction otherAction);

    bool IsActionOfType(IAction otherAction);
}
