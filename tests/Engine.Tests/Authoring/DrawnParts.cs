namespace Tessaro.Engine.Tests;

internal sealed class DrawnParts : IDrawnSet
{
    private readonly List<ISorted> members = [];

    public IEnumerable<string> Names =>
        members.Select(member => (member is Canvas ? "canvas " : "") + ((Component)member).Object.Name);

    public void Add(Graphic graphic) => members.Add(graphic);

    public void Add(Canvas canvas) => members.Add(canvas);
}
