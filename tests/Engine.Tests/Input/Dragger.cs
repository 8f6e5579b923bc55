/*
 * Serves tests as a drag handler that adds a line with its name to a list at each call; draggers
 * given the same list record their calls in one sequence.
 */
namespace Tessaro.Engine.Tests;

/// <summary>Writes down what it hears of a drag.</summary>
internal sealed class Dragger : Component, IDragHandler
{
    public string Name { get; set; } = "";

    public List<string> Heard { get; set; } = [];

    /// <summary>
    /// Runs inside the begin call, so a test can change the pointer's DragTarget there.
    /// </summary>
    public Action<PointerEvent>? Begins { get; set; }

    public void OnBeginDrag(PointerEvent pointer)
    {
        Heard.Add($"{Name} begin");
        Begins?.Invoke(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Heard.Add($"{Name} drag");

    public void OnEndDrag(PointerEvent pointer) => Heard.Add($"{Name} end");
}
