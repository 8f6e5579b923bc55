using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Plays all lessons and disturbs each of their steps once.</summary>
internal static class Interruptions
{
    public static void PlayThrough(Player player, Action disturb)
    {
        var givenUp = new List<string>();
        player.Launching += stage => stage.Logged += entry => NoteIfGivenUp(entry, givenUp);
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player)
        {
            AtStep = step =>
            {
                if (player.Scene()!.isTutorial || step.StartsWith("Episode1Seq001-2-", StringComparison.Ordinal))
                    disturb();
            },
        };

        beginner.PlayUntil(() => player.HasSeen("Episode1Seq105"), "the end of the lesson about cards", withinSeconds: 600);

        player.SeeNothingLeftOfTutorial();
        Assert.All(player.Season.businesses.Take(2), scheme => Assert.True(scheme.businessSavedData.isPurchased));
        Assert.True(player.Season.businesses[0].businessSavedData.isAutomated);
        Assert.Equal(1, player.Card(CardIds.Founder).currentLevel);

        player.Start(Saves.BeforeFire);
        beginner.IsEager = true;
        beginner.PlayUntil(
            () => player.HasSeen("Episode2Seq101"),
            "the end of the lesson about the free crate",
            withinSeconds: 1500
        );
        beginner.PlayUntil(() => player.HasSeen("Episode2Seq102"), "the end of the lesson about the television");
        beginner.PlayUntil(
            () => player.Services.screenController.currentScreen == ScreenId.Scheme,
            "the way back from the crate"
        );
        player.SeeCardsThrough();
        player.SeeNothingLeftOfTutorial();
        Assert.Contains("Episode1Seq106-0-ConfirmButton", beginner.Steps);
        Assert.True(player.Services.screenController.content.vantorContentSavedData.timerGachaLastOpenedTime > 0);
        Assert.Empty(givenUp);
    }

    /// <summary>A step gives up when it asks for something that is done already, or can't be paid.</summary>
    private static void NoteIfGivenUp(LogEntry entry, List<string> givenUp)
    {
        if (entry.Text.Contains("gives up", StringComparison.Ordinal))
            givenUp.Add(entry.Text);
    }
}
