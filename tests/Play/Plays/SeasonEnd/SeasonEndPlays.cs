/*
 * Plays the season ends that need special conditions: a request for a rating, a summary too long
 * for its board, a content without a next season, and a restart in the middle of the fire. Full
 * runs use the steps of FireTaps. The summary is instead put up by itself with made-up rewards,
 * and the content without a next season is made by changing the style of a loaded one through
 * SetStyle.
 */
using System.Numerics;
using System.Reflection;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The rarer ways in which a season ends.</summary>
public static class SeasonEndPlays
{
    /// <summary>
    /// Starts in the third season, plays it through, and then plays the fourth until its fire can
    /// be lit. Burning it leads to "Season 5".
    /// </summary>
    internal static readonly Save FourthSeasonDone = new(
        nameof(FourthSeasonDone),
        () => Saves.Season3,
        game =>
        {
            game.PlaySeason();
            game.PlayUntilFire();
        }
    );

    [Play("Before the fifth season the game asks for a rating, and goes on when the player declines or comes back from its page")]
    public static void FireAsksForRating(Player player)
    {
        // The first run declines, since LeaveFire answers the request with Escape. The second
        // takes the steps singly so that it can stop at the request.
        player.Start(FourthSeasonDone);
        player.BurnSeason();
        player.See("Season 5");

        player.Start(FourthSeasonDone);
        player.LightFire();
        player.CheckShapes<DumpsterFireRewardView>("fire", "background");
        player.PutOutFire();
        player.CheckShapes<DumpsterFireRewardView>("ashes", "background", "sparkleEffect");
        player.TakeFireRewards();
        player.WaitUntil(() => player.CanTap("continueButton"), "summary's button");
        // Kept to compare: the board must have the same size after the shapes have been checked as
        // before.
        var board = player.Find("board").Transform;
        var size = board.Size;
        player.CheckShapes<DumpsterFireSummaryView>("background");
        Assert.Equal(size, board.Size);
        player.Tap("continueButton");
        player.See<RateAppDialog>();
        // While the request is open the end must not go on behind it, even after six seconds.
        player.Wait(6);
        Assert.False(player.Sees("Next"));

        // Losing and regaining focus is what the game notices when the player visits the rating
        // page and returns. That alone has to close the request.
        player.Stage.Get<AppState>().SetFocus(false);
        player.Stage.Get<AppState>().SetFocus(true);
        player.SeeNo<RateAppDialog>();
        player.WaitUntil(() => player.CanTap("advanceButton"), "last picture");
        player.CheckShapes<DumpsterFireEndScreen>();
        player.Tap("advanceButton");
        player.See("Season 5");
    }

    [Play("A summary with more rewards than fit its board says so, and scrolls to the last one")]
    public static void FireSummaryScrolls(Player player)
    {
        player.Start(Saves.Season8);
        var services = player.Services;
        // Fourteen are more than the board holds. The amounts run from 701 to 714, so "x714"
        // belongs to the last reward and to no other.
        var cards = services.currencyManager.GetAllVantorCurrencies().Take(14);
        RewardResult[] rewards =
        [
            .. cards.Select((card, index) => RewardResult.none with { currencyId = card.upgradeableId, amount = 701 + index }),
        ];
        var showing = new Lifetime();
        var data = services.viewDataManager.Get<DumpsterFireSummaryViewData>();
        showing.AddView<DumpsterFireSummaryView>(services.viewManager, data).Init(rewards, "", null, services);
        player.WaitUntil(() => player.CanTap("continueButton"), "summary's button");
        player.CheckShapes<DumpsterFireSummaryView>("background");
        // Before scrolling, the last reward is hidden and the sign for more is shown; at the
        // bottom both must be the other way round.
        Assert.Equal((false, true), (player.Sees("x714"), SaysMore()));
        player.Shot("top");

        for (var drags = 0; drags < 3; drags++)
            player.Drag("tiles", new Vector2(0, 500));

        player.Wait(1);
        player.Shot("bottom");
        Assert.True(player.Sees("x714") && player.CanTap("continueButton"));
        Assert.False(SaysMore());
        // The first summary has to go before the small one comes, or the searches for its button
        // and sign could find the old view.
        showing.End();

        // Three rewards fit without scrolling, so the sign must not appear at all.
        showing = new Lifetime();
        showing.AddView<DumpsterFireSummaryView>(services.viewManager, data).Init(rewards[..3], "", null, services);
        player.WaitUntil(() => player.CanTap("continueButton"), "small summary's button");
        player.CheckShapes<DumpsterFireSummaryView>("background");
        Assert.False(SaysMore());
        showing.End();

        // The sign itself may exist while its arrows are off, so only an active child counts as
        // saying that there is more.
        bool SaysMore() =>
            player.Stage.Root.GetBelow<MoreBelowSign>().Any(sign => sign.Object.Children.Any(arrow => arrow.IsActive));
    }

    /// <summary>
    /// Waits for the button first, so that its absence later comes from the changed style and not
    /// from goals that are unfinished.
    /// </summary>
    [Play("The last season of a content that doesn't repeat has no button to end it, even with all its goals claimed")]
    public static void NoNextSeason(Player player)
    {
        player.Start(FirePlays.EighthSeasonDone);
        player.WaitUntil(() => player.CanTap("ascendButton"), "lit button");
        var content = player.Services.screenController.content;
        // Changed on the loaded content through reflection; the bar has to load the season again
        // to take notice. SetStyle needs the property to have an automatic backing field and
        // throws if it is missing.
        SetStyle(content.contentData, SeasonPlaythroughStyle.Sequential);
        player.See<SeasonBarView>().LoadSeason(content);
        player.Wait(1);
        player.Shot("no-button");
        Assert.False(player.Sees<AscendButton>() || player.Sees("Time to tidy up!"));
    }

    /// <summary>
    /// Restarts at three points: at the prompt, with the first reward up, and at the request for a
    /// rating.
    /// </summary>
    [Play("The game starts again from its title at each step of the fire, and leaves nothing of it behind")]
    public static void FireReset(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.Tap("ascendButton");
        player.See<DumpsterFirePromptDialog>();
        // Nothing has been confirmed yet, so the old season must still be there and LightFire has
        // to work again.
        Reset();
        player.LightFire();
        player.PutOutFire();
        // Here the season has already burned, so the game must come back in the second one
        // although no reward was clicked.
        Reset();
        player.See("Season 2");

        player.Start(FourthSeasonDone);
        player.LightFire();
        player.PutOutFire();
        player.TakeFireRewards();
        player.Tap("continueButton");
        player.See<RateAppDialog>();
        Reset();
        // Gives leftovers of the old fire time to turn up. The prompt then has to be that of the
        // unfinished new season.
        player.Wait(6);
        player.Tap("ascendButton");
        player.See("Nothing to Hide Yet");

        void Reset()
        {
            player.Services.screenController.HardReset();
            player.Wait(0.1f);
            player.WaitForGame();
            // The fire has a screen of its own as well as popups, so both kinds are looked for.
            Assert.False(player.Sees<DumpsterScreenView>() || player.Sees<PopupView>());
        }
    }

    /// <summary>All of our contents repeat or have no season bar.</summary>
    private static void SetStyle(IContentData content, SeasonPlaythroughStyle style) =>
        typeof(ContentData)
            .GetField(
                $"<{nameof(content.seasonPlaythroughStyle)}>k__BackingField",
                BindingFlags.Instance | BindingFlags.NonPublic
            )!
            .SetValue(content, style);
}
