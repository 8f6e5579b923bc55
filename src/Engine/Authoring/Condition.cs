namespace Tessaro.Engine;

/// <summary>The <c>when</c> of an object: in which windows and times it has other attributes.</summary>
internal sealed class Condition(Element element, float? wider, float? narrower, bool? inEvent)
{
    private static readonly HashSet<string> Own = ["wider", "narrower", "event"];

    public static Condition Read(Element element, ValueReader values) =>
        new(
            element,
            element.Get("wider") is { } wider ? values.Try(wider, KeyReader.Number) : null,
            element.Get("narrower") is { } narrower ? values.Try(narrower, KeyReader.Number) : null,
            element.Get("event") is { } inEvent ? values.Try(inEvent, KeyReader.Flag) : null
        );

    /// <param name="aspect">Width of the game's area divided by its height.</param>
    public bool Holds(float aspect, bool isEvent) =>
        !(aspect <= wider) && !(aspect >= narrower) && (inEvent is null || inEvent == isEvent);

    public IEnumerable<ElementAttribute> Changes => element.Attributes.Where(attribute => !Own.Contains(attribute.Name));
}
