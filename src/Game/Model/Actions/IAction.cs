namespace Vantor;

/// <summary>
/// One step of play, taken by the player or on the player's behalf. Its public fields, in their order, are
/// what the game server gets to see.
/// </summary>
public interface IAction
{
    /// <summary>Applies the step to the model at once.</summary>
    void Do();
}
