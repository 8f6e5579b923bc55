namespace Vantor;

/// <summary>Tells only that some crate was opened.</summary>
public sealed class OpenGachaAction : IAction
{
    public void Do()
    {
    }
}
