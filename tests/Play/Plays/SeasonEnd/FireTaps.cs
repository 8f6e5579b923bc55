/*
 * Splits the end of a season into steps that plays can call one by one or, through BurnSeason, in
 * a row. The order matters: LightFire ends with the reward view up, PutOutFire with the first
 * reward, TakeFireRewards with the summary, and LeaveFire with the fire's screen gone. Each step
 * relies on the state that the one before it leaves.
 */
namespace Vantor.Play;

/// <summary>The season's end, step by step, for plays.</summary>
public static class FireTaps
{
    /// <summary>
    /// Counts over all rounds, unlike the season's index, which starts over.
    /// </summary>
    public static int SeasonsCompleted(this Player player) =>
        player.Services.screenController.content.vantorContentSavedData.totalSeasonsCompleted;

    /// <summary>From the lit button to the next season's schemes.</summary>
    public static void BurnSeason(this Player player)
    {
        player.LightFire();
        player.PutOutFire();
        player.TakeFireRewards();
        player.LeaveFire();
    }

    public static void LightFire(this Player player)
    {
        player.Tap("ascendButton");
        player.Tap("ConfirmButton");
        player.See<DumpsterFireRewardView>();
    }

    /// <summary>Ends when the first reward is up.</summary>
    public static void PutOutFire(this Player player)
    {
        player.Wait(0.6f);
        player.Shot("fire");
        // Three taps put the fire out; the short waits keep them apart as separate clicks.
        for (var taps = 0; taps < 3; taps++)
        {
            player.Tap("fireButton");
            player.Wait(0.1f);
        }

        player.Shot("poked");
        // Covers the time between the last tap and the first reward; the text looked for below
        // confirms that it has come.
        player.Wait(1.45f);
        player.Shot("smoke");
        player.See("to come");
    }

    /// <returns>How many new cards were presented.</returns>
    public static int TakeFireRewards(this Player player)
    {
        var newCards = 0;
        // Goes on until the summary appears, however many rewards there are. The limit of 60 turns
        // a flow that is stuck into a failure.
        for (var taps = 0; !player.Sees<DumpsterFireSummaryView>(); taps++)
        {
            Assert.True(taps < 60, "The rewards don't end.");
            player.Wait(0.5f);
            if (taps == 0 || player.Sees("New"))
                player.Shot("reward");
            // A new card opens a window over the reward, which has to be closed before the tap on
            // fireButton can move on.
            if (player.Sees("New"))
            {
                player.SeeNewCardOfFire();
                newCards++;
            }

            player.Tap("fireButton");
        }

        return newCards;
    }

    public static void LeaveFire(this Player player)
    {
        player.WaitUntil(() => player.CanTap("continueButton"), "summary's button");
        player.Shot("loot");
        player.Tap("continueButton");
        // The request for a rating comes only after some seasons. Escape declines it, and without
        // that the last picture wouldn't come.
        if (player.Sees<RateAppDialog>())
        {
            player.Wait(0.5f);
            player.Shot("rating");
            player.Escape();
        }

        player.WaitUntil(() => player.CanTap("advanceButton"), "last picture");
        player.Shot("last-picture");
        player.Tap("advanceButton");
        player.SeeNo<DumpsterScreenView>();
    }

    /// <summary>
    /// Waits for the window first, then closes whatever is open, one dialog per half second and at
    /// most 20 times. If no dialog is open, nothing is pressed.
    /// </summary>
    private static void SeeNewCardOfFire(this Player player)
    {
        player.Wait(1.5f);
        player.Shot("new-card");
        for (var tries = 0; tries < 20 && player.Services.dialogManager.activeDialogCount > 0; tries++)
        {
            if (player.CanTap("ContinueButton"))
                player.Tap("ContinueButton"); // in the first seasons Wendel explains the card
            else
                player.Escape();
            player.Wait(0.5f);
        }
    }
}
