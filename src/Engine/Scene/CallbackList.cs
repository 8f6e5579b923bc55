namespace Tessaro.Engine;

/// <summary>
/// Calls each member once a frame. Members may be added and removed meanwhile: a removed one isn't called any more, a new one is
/// called from the next frame on.
/// </summary>
internal sealed class CallbackList(Action<Component> call)
{
    private readonly List<Component?> members = [];
    private readonly Dictionary<Component, int> places = [];
    private int gaps;

    public void Add(Component component)
    {
        if (places.TryAdd(component, members.Count))
            members.Add(component);
    }

    public void Remove(Component component)
    {
        if (!places.Remove(component, out var place))
            return;

        members[place] = null;
        gaps++;
    }

    public void Run()
    {
        var count = members.Count;
        for (var i = 0; i < count; i++)
        {
            if (members[i] is { } component)
                Call(component);
        }

        if (gaps > 32 && gaps > members.Count / 2)
            CloseGaps();
    }

    private void Call(Component component)
    {
        try
        {
            component.EnsureStarted();
            call(component);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }

    private void CloseGaps()
    {
        members.RemoveAll(member => member is null);
        for (var i = 0; i < members.Count; i++)
            places[members[i]!] = i;
        gaps = 0;
    }
}
