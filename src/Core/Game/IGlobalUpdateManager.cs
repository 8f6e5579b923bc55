using Tessaro.Core;

namespace Vantor;

/// <summary>
/// Calls the game's objects frame by frame. It outlives a restart of the game, so every object must remove itself again.
/// </summary>
public interface IGlobalUpdateManager
{
    void AddToUpdate(IUpdateable update);

    void RemoveFromUpdate(IUpdateable update);

    void AddToFixedUpdate(IFixedUpdateable fixedUpdate);

    void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate);

    void AddToLateUpdate(ILateUpdateable lateUpdate);

    void RemoveFromLateUpdate(ILateUpdateable lateUpdate);
}

/// <summary>An object of the game that wants a call for each fixed step of game time.</summary>
public interface IFixedUpdateable : Tessaro.Core.IFixedUpdateable;

/// <summary>An object of the game that wants a call in each frame, after all updates.</summary>
public interface ILateUpdateable : Tessaro.Core.ILateUpdateable;

/// <summary>The game's one dispatcher of frames.</summary>
public sealed class VantorGlobalUpdateManager
    : UpdateDispatcher<IUpdateable, ILateUpdateable, IFixedUpdateable>,
        IGlobalUpdateManager;
