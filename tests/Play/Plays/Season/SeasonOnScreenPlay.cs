using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

public static class SeasonOnScreenPlay
{
    private static readonly TimeSpan Patience = TimeSpan.FromHours(2);

    [Play("The first season can be finished with what the window has to offer")]
    public static void SeasonOnScreen(Player player)
    {
        player.Start(Saves.New);
        player.See("Bottle Returns");
        player.Wait(1);
        player.Tap("animation/button");

        var season = player.Season;
        for (var seconds = 0; season.goals.Any(goal => goal is not null); seconds++)
        {
            if (seconds > Patience.TotalSeconds)
                throw new PlayFailedException(
                    $"There is no way on from {string.Join(", ", season.goals.Select(goal => goal?.goalData.id))}."
                );

            player.LetPass(TimeSpan.FromSeconds(1));
            foreach (var scheme in season.businesses)
                scheme.Collect(1);
            TapGoals(player);
            foreach (var scheme in season.businesses.Where(scheme => scheme.CanAutomate()))
                scheme.Automate();
            foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies())
                if (card.isUnlocked && card.CanUpgrade())
                    card.Upgrade();
            Spend(player, season);
        }

        player.Shot("nothing-left-to-reach");
    }

    private static void TapGoals(Player player)
    {
        for (var slot = 0; slot < 3; slot++)
            if (
                player.GoalTile(slot) is { isReadyToClaim: true } tile
                && (!tile.isCorralled || !player.See<GoalBarView>().isCorralled)
            )
            {
                player.ClaimGoal(slot);
                player.SeeCardsThrough();
            }
    }

    /// <summary>Saves for the next scheme, once it can be opened; until then he takes whatever is cheapest.</summary>
    private static void Spend(Player player, Episode season)
    {
        var schemes = season.businesses.Cast<VantorScheme>().ToArray();
        if (
            schemes.FirstOrDefault(scheme => !scheme.businessSavedData.isPurchased && scheme.MeetsBothBuyUnlockRequirements()) is
            { } next
        )
        {
            if (next.CanBuy())
                Open(player, next);
            return;
        }

        foreach (var scheme in schemes.Reverse())
            if (scheme.businessSavedData.isPurchased && scheme.CanIncrementProgression(1))
                scheme.IncrementProgression(1);
    }

    /// <summary>The next scheme is always further down.</summary>
    private static void Open(Player player, VantorScheme scheme)
    {
        var screen = player.Stage.Get<Screen>();
        var place = player
            .Stage.Root.GetBelow<SchemeContainerView>(includeInactive: true)
            .First(one => one.Scheme == scheme)
            .Transform;
        while (screen.Camera.ToScreen(new Vector2(0, place.ToWorld(default).Y)).Y < screen.Size.Y * 0.4f)
        {
            player.Drag("scroller", new Vector2(0, 150));
            player.Wait(0.5f);
        }

        player.Tap("animation/button");
        player.Wait(0.5f);
    }
}
