namespace Vantor.Play;

/// <summary>Plays the first season's lessons and disturbs each of their steps once.</summary>
internal static class Interruptions
{
    public static void PlayThrough(Player player, Action disturb)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player)
        {
            AtStep = step =>
            {
                if (step.StartsWith("Episode1Seq1", StringComparison.Ordinal) || step.Contains("-2-"))
                    disturb();
            },
        };

        beginner.PlayUntil(() => player.HasSeen("Episode1Seq105"), "the end of the lesson about cards", withinSeconds: 600);

        player.SeeNothingLeftOfTutorial();
        Assert.All(player.Season.businesses.Take(2), scheme => Assert.True(scheme.businessSavedData.isPurchased));
        Assert.True(player.Season.businesses[0].businessSavedData.isAutomated);
        Assert.Equal(1, player.Services.currencyManager.GetVantorCurrency("Currency301").currentLevel);
    }
}
