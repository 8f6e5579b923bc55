namespace Vantor;

/// <summary>Hides or disables the parts of the screen that the season hasn't revealed yet.</summary>
public interface ICorralManager
{
    void Register(ICorrallable corrallable);

    void Unregister(ICorrallable corrallable);

    /// <summary>Checks the player's progress again.</summary>
    void Update();
}
