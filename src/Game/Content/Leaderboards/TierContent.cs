namespace Vantor;

/// <param name="Size">Rivals fill the tier up to this many. It grows when more players come.</param>
/// <param name="MiddleRival">The score with which the rival in the middle of the field ends an event.</param>
/// <param name="Up">Zones from the first place downwards.</param>
/// <param name="Drop">Zones from the last place upwards.</param>
/// <param name="Brackets">Those with prizes, best first. The places behind them make one more.</param>
public sealed record TierContent(
    string Id,
    int Size,
    int MiddleRival,
    int BestRival,
    TierContent.Zone[] Up,
    TierContent.Zone[] Drop,
    TierContent.Bracket[] Brackets
)
{
    /// <summary>So many places move by so many tiers.</summary>
    public sealed record Zone(int Places, int Tiers);

    /// <param name="LastPlace">Counted from 1.</param>
    /// <param name="Prizes">Amounts by currency id.</param>
    public sealed record Bracket(int LastPlace, OrderedDictionary<string, int> Prizes);
}
