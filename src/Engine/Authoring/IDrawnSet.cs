namespace Tessaro.Engine;

/// <summary>
/// The type of a field that gathers what a view draws, so that code can layer it as one. The reader fills it, in
/// drawing order, with all that the file puts into the set of the field's name.
/// </summary>
public interface IDrawnSet
{
    void Add(Graphic graphic);

    /// <summary>Stands for all that it holds together.</summary>
    void Add(Canvas canvas);
}
