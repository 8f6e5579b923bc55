/*
 * Checks that a shown amount waits for its reward to fly to it, and that no amount is lost when
 * the flight fails. The constructor sets up view data, a starting point and a target, and connects
 * the animation manager to them. Earn starts a flight and books the amount right after it. Tests
 * then let time pass, or take the target or the whole manager away, and compare the amount shown
 * with the number of arrivals.
 */
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor.Tests;

public sealed class RewardFlightTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly TestGame game = new();
    private readonly RewardAnimationManager flights = new();
    private readonly SceneObject till;
    private readonly Target number = new();

    public RewardFlightTests()
    {
        var viewData = new ViewDataManager();
        viewData.Load(game.Records, AssetManager.Instance, null);
        viewData.Add(
            typeof(RewardAnimationViewContainerData),
            ui.Get<RewardAnimationViewContainerData>("""<RewardAnimationViewContainer rewardFloaterLayer="Dialogs"/>"""),
            false
        );
        // The animation is limited to Cash, which leaves Beer without one for the test of what
        // cannot fly.
        viewData.Append<RewardAnimationViewData>(
            ui.Get<RewardAnimationViewData>(
                """
                <SingleClipRewardAnimationView seconds=".5">
                  <Object field="rewardContainer">
                    <Object field="rewardAnimator"><Sprite field="currencyIcon"/><clip name="RewardCollect" on="Play" currencyIcon.scale="0: 0, .3: 1"/></Object>
                  </Object>
                </SingleClipRewardAnimationView>
                """,
                "currency=\"Cash\""
            )
        );

        // Connected only after the view data is filled.
        flights.Connect(Services(viewData), null);
        till = new SceneObject("till", ui.Stage.Get<Screen>().Canvas);
        // The target has a place from the start, but flights find it only once a test has
        // subscribed it for a currency.
        number.Place = new SceneObject("number", ui.Stage.Get<Screen>().Canvas).Transform;
    }

    /// <summary>
    /// What the screen shows, which stays behind the booked amount while a reward is in the air.
    /// </summary>
    private double Shown => game.Currencies.GetCurrencyConnector("Cash").Amount;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void The_number_grows_when_the_reward_arrives()
    {
        flights.SubscribeElementTarget("Cash", number);
        var before = Shown;
        Earn(100);
        // The 100 are booked but not yet shown, and one flight is under way.
        Assert.Equal((before, 1), (Shown, flights.activeSequenceCount));

        ui.Wait(0.7f);
        Assert.Equal(before, Shown);

        // Still in the air after 0.7 seconds, arrived after 1: the display, the count of flights
        // and the target all follow in that step.
        ui.Wait(0.3f);
        Assert.Equal((before + 100, 0, 1), (Shown, flights.activeSequenceCount, number.Arrivals));
    }

    [Fact]
    public void What_cannot_fly_shows_at_once()
    {
        var before = Shown;
        // No target is subscribed yet, so the amount shows without a flight and the log says why.
        Earn(100);
        Assert.Equal((before + 100, 0), (Shown, flights.activeSequenceCount));
        Assert.Equal(["No target found for currency Cash"], ui.Log);

        // Beer has a target but no animation, which is the second way to end up without a flight.
        flights.SubscribeElementTarget("Beer", number);
        Earn(2, "Beer");
        Assert.Equal((2, 0), (game.Currencies.GetCurrencyConnector("Beer").Amount, flights.activeSequenceCount));
        Assert.Contains("No animated reward found for currency type Beer", ui.Log[^1]);
    }

    [Fact]
    public void A_flight_that_loses_its_target_or_its_screen_still_pays()
    {
        flights.SubscribeElementTarget("Cash", number);
        var before = Shown;
        Earn(100);
        // The target goes while the reward is in the air: the money is shown, but nothing is told
        // of an arrival.
        number.Place = null;
        ui.Wait(0.5f);
        Assert.Equal((before + 100, 0), (Shown, number.Arrivals));

        Earn(10);
        // Cleanup in mid-flight pays the open 10, which makes 110 with the first 100, and leaves
        // no views or layer objects behind.
        flights.Cleanup();
        Assert.Equal((before + 110, 0), (Shown, ui.Views.GetStateInfo().totalViews));
        Assert.Equal(0, ui.Layers.GetStateInfo().totalObjects);
    }

    [Fact]
    public void The_end_of_a_flight_may_start_another()
    {
        flights.SubscribeElementTarget("Cash", number);
        var before = Shown;
        Earn(100);
        var place = number.Place;
        // The first flight loses its target, so its end shows the 100 and raises the event that
        // starts the second flight from within.
        number.Place = null;
        game.Currencies.GetCurrencyConnector("Cash").onViewCurrencyChanged += EarnMore;
        ui.Wait(2);
        // Both amounts are shown, but only the second flight arrived at the target.
        Assert.Equal((before + 110, 0, 1), (Shown, flights.activeSequenceCount, number.Arrivals));

        void EarnMore(ICurrency currency, double oldAmount, double newAmount, double difference)
        {
            // Unsubscribes before earning, or the 10 would call this again when they are shown and
            // so on without end.
            game.Currencies.GetCurrencyConnector("Cash").onViewCurrencyChanged -= EarnMore;
            number.Place = place;
            Earn(10);
        }
    }

    private void Earn(double amount, string currency = "Cash")
    {
        // The flight starts before the amount is booked, so that the display already knows what to
        // hold back.
        flights.AnimateRewardsCollect([new RewardResult(currency, amount)], till.Transform, delayBetweenSequences: false);
        game.Currencies.AddCurrencyAmount(currency, amount);
    }

    /// <summary>
    /// Fills in what flights use; the services set to null would fail if a flight came to need
    /// them.
    /// </summary>
    private ScreenServices Services(ViewDataManager viewData) =>
        new()
        {
            game = new GameServices
            {
                timerService = game.Timer,
                dataManager = game.Records,
                contentManager = null!,
                backendManager = null!,
                actionManager = null!,
                userData = null!,
                economy = game.Economy,
                currencyManager = game.Currencies,
                rewardManager = game.Rewards,
                difficultyManager = game.Difficulty,
            },
            globalUpdateManager = null!,
            viewManager = ui.Views,
            viewDataManager = viewData,
            layerManager = ui.Layers,
            dialogManager = null!,
            audioController = new ClipAudioController(),
            presentationManager = new PresentationManager(),
            rewardAnimationManager = flights,
            screenController = null!,
        };

    private sealed class Target : IAnimatedRewardTarget
    {
        public Transform? Place { get; set; }

        public int Arrivals { get; private set; }

        /// <summary>
        /// A null place plays a target that has left the screen.
        /// </summary>
        public Transform? TryGetTarget() => Place;

        public void NotifyTargetReached() => Arrivals++;
    }
}
