namespace Vantor;

/// <summary>An object of the game that wants a call in each frame, after all updates.</summary>
public interface ILateUpdateable : Tessaro.Core.ILateUpdateable;
