namespace Vantor;

/// <summary>Keeps from the player what the season hasn't revealed yet.</summary>
public interface ICorralManager
{
    void Register(ICorrallable corrallable);

    void Unregister(ICorrallable corrallable);

    /// <summary>Looks again at what the player has reached.</summary>
    void Update();
}
