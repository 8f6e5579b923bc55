using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play;

public static class SeasonOnScreenPlay
{
    private const int MostRounds = 1500;

    [Play("The first season by taps alone, through the fire into the second")]
    public static void SeasonOnScreen(Player player)
    {
        player.Start(Saves.New);
        player.See("Bottle Returns");
        player.Services.screenController.SetAutomationEnabled(true); // the tutorial's doing
        player.Wait(1);

        var season = player.Season;
        for (var round = 0; !season.CanAscend(); round++)
        {
            Assert.True(
                round < MostRounds,
                $"There is no way on from {string.Join(", ", season.goals.Select(goal => goal?.goalData.id))}."
            );
            player.LetPass(TimeSpan.FromSeconds(3));
            foreach (var scheme in season.businesses.Where(scheme => scheme.businessStateType is BusinessStateType.WaitToCollect))
                player.TapOn(scheme, "collectPayoutButton");
            ClaimGoals(player);
            Automate(player);
            UpgradeCards(player);
            Spend(player);
        }

        player.See("All done");
        player.Shot("season-done");
        player.BurnSeason();

        player.See("Season 2");
        AssertBarShowsBalances(player);
        var first = player.Season.businesses[0];
        player.TapOn(first, "button");
        player.WaitUntil(() => first.businessSavedData.isPurchased, "second season's first scheme");
        player.Wait(2);
        player.Shot("second-season");
    }

    private static void ClaimGoals(Player player)
    {
        for (var slot = 0; slot < 3; slot++)
        {
            if (
                player.GoalTile(slot) is not { isReadyToClaim: true } tile
                || (tile.isCorralled && player.See<GoalBarView>().isCorralled)
            )
                continue;

            player.ClaimGoal(slot);
            player.SeeCardsThrough();
            AssertBarShowsBalances(player);
            var (claimed, required) = (
                player.Season.seasonSavedData.GetNumberOfCompletedGoals(),
                player.Season.seasonData.numberOfGoalsRequired
            );
            player.See(claimed < required ? $"{claimed} of {required} goals" : "All done");
        }
    }

    private static void AssertBarShowsBalances(Player player)
    {
        foreach (
            var (place, id) in new[]
            {
                ("beerDataInfo", CurrencyIds.Beer),
                ("eggsDataInfo", CurrencyIds.Eggs),
                ("cashDataInfo", CurrencyIds.Cash),
            }
        )
        {
            var labels = player
                .See<CurrencyBarView>()
                .Object.GetBelow<CurrencyDataInfo>(includeInactive: true)
                .First(info => info.Object.Name == place)
                .Object.GetBelow<Label>(includeInactive: true)
                .ToList();
            string Balance() =>
                id == CurrencyIds.Cash ? NumberFormatter.FormatDouble(player.AmountOf(id)) : $"{player.AmountOf(id):0}";
            player.WaitUntil(() => labels.Exists(label => label.Text == Balance()), $"{Balance()} in {place}");
        }
    }

    private static void Automate(Player player)
    {
        foreach (var scheme in player.Season.businesses.Where(scheme => scheme.CanAutomate()))
        {
            player.TapOn(scheme, "automateBubble");
            player.Tap("automateButton");
            player.SeeNo<AutomationDialog>();
        }
    }

    private static void UpgradeCards(Player player)
    {
        foreach (
            var card in player
                .Services.currencyManager.GetAllVantorCurrencies()
                .Where(card => card.isUnlocked && card.CanUpgrade())
        )
        {
            var isScheme = card.currencyType is VantorCurrencyType.Scheme;
            player.Tap(isScheme ? "schemeCardsButton" : "gangCardsButton");
            player.Wait(0.3f);
            if (!player.Sees<CardScreenView>())
                continue; // the season hasn't opened this collection yet

            var screen = player.See<CardScreenView>();
            var tile = screen.Object.GetBelow<CardView>(includeInactive: true).First(tile => tile.currency == card).Object;
            var level = card.currentLevel;
            if (isScheme)
            {
                while (tile.Get<SchemeCardView>() is null)
                    tile = tile.Parent!;
                player.ScrollAndTap(tile.ButtonNamed("upgradeButton"));
                player.Tap("price/upgradeButton");
            }
            else
            {
                player.ScrollAndTap(tile);
                player.Tap("upgradeButton");
            }

            player.WaitUntil(() => card.currentLevel > level, "upgrade");
            player.Wait(2.5f);
            player.SeeCardsThrough();
            for (var tries = 0; tries < 5 && (player.Sees<PopupView>() || !player.Sees<SchemeScreenView>()); tries++)
            {
                player.Escape();
                player.Wait(0.4f);
            }
        }
    }

    /// <summary>Saves for the next scheme once it can be opened; until then he buys customers, for the latest scheme first.</summary>
    private static void Spend(Player player)
    {
        var schemes = player.Season.businesses.Cast<VantorScheme>().ToArray();
        if (
            Array.Find(schemes, scheme => !scheme.businessSavedData.isPurchased && scheme.MeetsBothBuyUnlockRequirements()) is
            { } next
        )
        {
            if (!next.CanBuy())
                return;

            player.TapOn(next, "button");
            player.Wait(1);
            return;
        }

        foreach (var scheme in schemes.Reverse().Where(scheme => scheme.businessSavedData.isPurchased))
        {
            for (var taps = 0; taps < 10 && scheme.CanIncrementProgression(1); taps++)
                player.TapOn(scheme, "buyProgressButton");
        }
    }
}
