namespace Vantor.Server;

/// <summary>Somebody on a board. They sort from the first place to the last; with equal scores the older player leads.</summary>
/// <param name="Id">A player's uid. Rivals have negative ones.</param>
internal readonly record struct Contestant(int Id, long Score) : IComparable<Contestant>
{
    public bool IsRival => Id < 0;

    /// <remarks>Compared without sign, so a player wins a tie with a rival.</remarks>
    public int CompareTo(Contestant other) =>
        Score != other.Score ? other.Score.CompareTo(Score) : ((uint)Id).CompareTo((uint)other.Id);
}
