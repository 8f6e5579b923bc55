using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// A player's pocket money, which pays for practice purchases. It is kept with what belongs to the account, because orders outlive
/// a game that starts anew, too.
/// </summary>
internal sealed class Purse(Player player, PocketMoney grant)
{
    private const int DaysForOneVisit = 3;
    private const string Account = "purse.left";

    private readonly Notes notes = player.Notes("fact");

    public int Left
    {
        get => int.Parse(notes[Account] ?? "0", CultureInfo.InvariantCulture);
        set => notes[Account] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Pays today and the two days before, unless they have been paid. Each day that was paid is noted for good, so a clock that is
    /// set forth and back pays none twice, and one that is set right again leaves no day unpaid.
    /// </summary>
    public void Fill(DateTime now)
    {
        var (today, isNew) = (DayOf(now), notes[Account] is null);
        for (var day = today.AddDays(1 - DaysForOneVisit); day <= today; day = day.AddDays(1))
        {
            var key = string.Create(CultureInfo.InvariantCulture, $"purse.{day:yyyy-MM-dd}");
            if (notes[key] is not null)
                continue;

            notes[key] = "paid";
            if (!isNew)
                Left += grant.EachDay;
        }

        if (isNew)
            Left = grant.AtFirst;
    }

    /// <returns>False, and nothing is taken, if there isn't enough.</returns>
    public bool TryPay(int price)
    {
        if (price > Left)
            return false;

        Left -= price;
        return true;
    }

    /// <summary>A day begins at midnight where the server stands, which is usually the player's own computer.</summary>
    private static DateOnly DayOf(DateTime now) => DateOnly.FromDateTime(now.ToLocalTime());
}

/// <summary>How much pocket money players get.</summary>
internal sealed record PocketMoney(int AtFirst, int EachDay);
