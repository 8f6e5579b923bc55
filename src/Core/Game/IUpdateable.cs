namespace Vantor;

/// <summary>An object of the game that wants a call in each frame.</summary>
public interface IUpdateable : Tessaro.Core.IUpdateable;
