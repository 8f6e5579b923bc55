/*
 * Sorts graphics and nested groups by layer, then order, then arrival, and flattens them into one
 * list. A nested group takes a single place, so nothing from outside comes between its members.
 */
namespace Tessaro.Engine;

/// <summary>What one <see cref="Canvas"/> holds together, or the whole stage.</summary>
internal sealed class DrawGroup
{
    private readonly List<Member> members = [];
    private bool isSorted = true;

    public void Clear()
    {
        members.Clear();
        isSorted = true;
    }

    public void Add(Graphic graphic) => Add(new Member(Key(graphic.Layer, graphic.Order), members.Count, graphic, null));

    /// <summary>
    /// The member refers to the returned group itself, so what the caller adds to it later still
    /// counts.
    /// </summary>
    public DrawGroup Add(Canvas canvas)
    {
        var group = canvas.Group;
        group.Clear();
        Add(new Member(Key(canvas.Layer, canvas.Order), members.Count, null, group));
        return group;
    }

    public void WriteTo(List<Graphic> graphics)
    {
        if (!isSorted)
            members.Sort();
        foreach (var member in members)
        {
            if (member.Graphic is { } graphic)
                graphics.Add(graphic);
            else
                member.Group!.WriteTo(graphics);
        }
    }

    /// <summary>
    /// A negative order borrows from the layer's half but still sorts right: layer 1 with order -1
    /// gives 4294967295, above layer 0's highest, 2147483647.
    /// </summary>
    private static long Key(int layer, int order) => ((long)layer << 32) + order;

    private void Add(Member member)
    {
        isSorted = isSorted && (members.Count == 0 || members[^1].Key <= member.Key);
        members.Add(member);
    }

    private readonly record struct Member(long Key, int Place, Graphic? Graphic, DrawGroup? Group) : IComparable<Member>
    {
        /// <summary>
        /// List.Sort may swap equal keys, so arrival decides.
        /// </summary>
        public int CompareTo(Member other) => Key == other.Key ? Place.CompareTo(other.Place) : Key.CompareTo(other.Key);
    }
}
