using Tessaro.Engine;

namespace Vantor.Play;

public static class FirstMinutesPlay
{
    private const int Purchases = 10;

    [Play("A new player opens the first scheme and clicks through the first ten purchases", AlsoWide = true)]
    public static void FirstMinutes(Player player)
    {
        player.Start(Saves.New);
        player.See(player.NameOf(player.Season.businesses[0]));
        player.Wait(1);
        player.Shot("first-look");
        WigglesAlsoAfterItWasOutOfSight(player);

        player.Tap("animation/button");
        player.Wait(0.5f);
        player.Shot("open-for-business");

        var machine = player.Find("machines").Get<Skeleton>()!;
        player.WaitUntil(() => machine.TimeScale == 0, "rest for the machine while the till is full");
        Collect(player);
        player.WaitUntil(() => machine.TimeScale == 1, "machine at work");

        var scheme = player.Season.businesses[0];
        for (var bought = 1; bought < Purchases; bought++)
        {
            while (!player.Find("buyProgressButton").Get<TzoButton>()!.isEnabled)
                Collect(player);
            player.Tap("buyProgressButton");
            player.Wait(0.4f);
            player.Shot($"{scheme.businessSavedData.progression}-customers");
        }

        player.ClaimGoal(1); // the corral keeps the other tiles dark until then
        player.Wait(2.5f);
        player.SeeCardsThrough();
        player.ClaimGoal(0);
        player.Wait(0.7f);
        player.Shot("a-goal-pays");
        player.SeeCardsThrough();
        player.Wait(1.5f);
        player.Shot("the-next-scheme");

        var before = scheme.businessSavedData.progression;
        player.Tap("maxButton");
        player.Shot("as-many-as-possible");
        player.Tap("buyProgressButton");
        player.WaitUntil(() => scheme.businessSavedData.progression > before + 1, "crowd");
        player.Wait(1.2f);
        player.Shot("a-crowd");
    }

    private static void WigglesAlsoAfterItWasOutOfSight(Player player)
    {
        var animation = player
            .Find("animation/button")
            .GetAbove<SchemeAvailableView>()!
            .Object.GetBelow<Animator>()
            .First(animator => animator.IsPlaying("SchemeStartAttract"));
        var scheme = animation.Object.GetAbove<SchemeContainerView>()!;
        scheme.Hide();
        scheme.Show();
        player.WaitUntil(() => animation.IsPlaying("SchemeStartAttract"), "wiggling button");
    }

    private static void Collect(Player player)
    {
        player.Tap("collectPayoutButton");
        player.Wait(0.1f);
    }
}
