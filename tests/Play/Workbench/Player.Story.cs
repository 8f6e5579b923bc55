namespace Vantor.Play;

// Most plays aren't about the story, and would only be held up by it.
public sealed partial class Player
{
    private Episode? skippedSeason;

    /// <summary>Unless this is set before the start, every season's scenes and tutorials count as seen once it is loaded.</summary>
    public bool ReadsStory { get; set; }

    /// <summary>A season is loaded at least a frame before it is shown, so this comes in time for its opening.</summary>
    private void SkipStory()
    {
        if (ReadsStory || program?.Loader is not { Episode: { } season } game || season == skippedSeason)
            return;

        skippedSeason = season;
        foreach (var scene in Saves.ScenesOf(game))
            game.Services.userData.SetPlotpointAsViewed(scene.id);
    }
}
