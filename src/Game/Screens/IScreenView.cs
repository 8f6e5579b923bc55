namespace Vantor;

/// <summary>One of the game's full screens.</summary>
public interface IScreenView : IView, IHideable;
