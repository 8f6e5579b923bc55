namespace Vantor;

/// <summary>An object of the game that wants a call for each fixed step of game time.</summary>
public interface IFixedUpdateable : Tessaro.Core.IFixedUpdateable;
