namespace Vantor;

/// <summary>A reward that may pay something the player has no use for yet.</summary>
public interface IUnlockable
{
    bool IsLocked();
}
