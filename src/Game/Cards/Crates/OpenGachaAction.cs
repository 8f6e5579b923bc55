namespace Vantor;

/// <summary>Tells only that some crate was opened.</summary>
public struct OpenGachaAction : IAction
{
    public readonly bool requireImmediateSave => true;

    public readonly void Do() { }
}
