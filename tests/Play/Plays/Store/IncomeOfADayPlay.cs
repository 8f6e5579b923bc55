namespace Vantor.Play;

public static class IncomeOfADayPlay
{
    /// <summary>With 8 it shows the whole first round, which takes some minutes.</summary>
    private const int LastSeason = 3;

    /// <summary>The first season isn't counted: it is over within half an hour, and pays no more than once.</summary>
    [Play("Where a day's eggs and beer come from; pocket money buys about as many eggs, and a pack holds two days' beer at most")]
    public static void IncomeOfADay(Player player)
    {
        player.ReadsStory = true;
        var (eggs, beer, days, eggsForMoney, largestPack) = (0.0, 0.0, 0.0, 0.0, 0.0);
        for (var seed = 1; seed <= Math.Max(1, player.Times / PacingPlay.TimesForEachRound); seed++)
        {
            player.ServerSeed = seed;
            player.Start(Saves.New);
            var regular = new Regular(player, new Deeds());
            for (var season = 1; season <= LastSeason; season++)
            {
                var began = regular.Time;
                regular.PlaySeason();
                var length = Math.Max(1, (regular.Time - began).TotalDays);
                var (eggsEarned, beerEarned) = (Report("eggs", regular.Eggs), Report("beer", regular.Beer));
                if (season > 1)
                    (eggs, beer, days) = (eggs + eggsEarned, beer + beerEarned, days + length);

                double Report(string name, CurrencyLedger ledger)
                {
                    var (sums, earned) = ledger.Take();
                    var rows = sums.OrderByDescending(sum => sum.Value).Select(sum => $"{sum.Key} {sum.Value / length:0.0}");
                    Console.WriteLine($"Season {season}, {name} a day: {earned / length:0} from play. {string.Join(", ", rows)}");
                    return earned;
                }
            }

            var records = player.Services.dataManager;
            eggsForMoney = Savings.CountEggsForOneDaysMoney(records);
            largestPack = records
                .GetAllData<NonPremiumProductData>()
                .Select(product => records.GetData<IRewardData>(product.rewardId))
                .OfType<CurrencyRewardData>()
                .Where(pack => pack.currencyId == CurrencyIds.Beer)
                .Max(pack => pack.max);
            player.Close();
        }

        Console.WriteLine($"A day's pocket money buys {eggsForMoney} eggs, the largest pack holds {largestPack} beer.");
        Assert.InRange(eggsForMoney / (eggs / days), 0.7, 1.4);
        Assert.InRange(largestPack / (beer / days), 1, 2.4);
    }
}
