/*
 * Serves tests as a tap area that adds a line with its name to a list at each press or rest call,
 * so that listeners sharing one list show the order among them.
 */
namespace Tessaro.Engine.Tests;

/// <summary>Writes down what it hears of a press.</summary>
internal sealed class Listener : TapArea, IPressHandler, IRestHandler
{
    public string Name { get; set; } = "";

    public List<string> Heard { get; set; } = [];

    public void OnPointerDown(PointerEvent pointer) => Heard.Add($"{Name} down");

    public void OnPointerUp(PointerEvent pointer) => Heard.Add($"{Name} up");

    public void OnPointerExit(PointerEvent pointer) => Heard.Add($"{Name} exit");

    public void OnPointerClick(PointerEvent pointer) => Heard.Add($"{Name} click");

    public void OnPointerRest() => Heard.Add($"{Name} rest");

    public void OnPointerRestEnd() => Heard.Add($"{Name} rest end");
}
