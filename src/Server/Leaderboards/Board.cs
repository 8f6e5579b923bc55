namespace Vantor.Server;

/// <summary>The standings of a tier at one moment: its players and rivals in one order. Position 0 is the first place.</summary>
/// <param name="players">Best first. They may be very many, so nothing here walks through them.</param>
/// <param name="rivals">Best first.</param>
/// <param name="last">Whoever looks at the board without a point of their own. Nobody else sees them.</param>
internal sealed class Board(List<Contestant> players, List<Contestant> rivals, Contestant? last = null)
{
    public int Count => players.Count + rivals.Count + (last is null ? 0 : 1);

    public int PositionOf(Contestant contestant) => CountAbove(players, contestant) + CountAbove(rivals, contestant);

    /// <summary>The rows around a position. Near an end of the board there are fewer.</summary>
    public List<(int Position, Contestant Contestant)> Around(long position, int rows)
    {
        var first = (int)Math.Clamp(position - rows / 2, 0, Count);
        var end = Math.Min(position - rows / 2 + rows, Count);
        var rival = rivals.Count(one => PositionOf(one) < first);
        var player = first - rival;
        var page = new List<(int, Contestant)>();
        for (var next = first; next < end; next++)
        {
            if (last is { } viewer && next == Count - 1)
            {
                page.Add((next, viewer));
                break;
            }

            var isRivalsTurn = player == players.Count || (rival < rivals.Count && rivals[rival].CompareTo(players[player]) < 0);
            page.Add((next, isRivalsTurn ? rivals[rival++] : players[player++]));
        }

        return page;
    }

    private static int CountAbove(List<Contestant> sorted, Contestant contestant) =>
        sorted.BinarySearch(contestant) is var index && index < 0 ? ~index : index;
}

/// <summary>Somebody on a board. They sort from the first place to the last; with equal scores the older player leads.</summary>
/// <param name="Id">A player's uid. Rivals have negative ones.</param>
internal readonly record struct Contestant(int Id, long Score) : IComparable<Contestant>
{
    public bool IsRival => Id < 0;

    /// <remarks>Compared without sign, so a player wins a tie with a rival.</remarks>
    public int CompareTo(Contestant other) =>
        Score != other.Score ? other.Score.CompareTo(Score) : ((uint)Id).CompareTo((uint)other.Id);
}
