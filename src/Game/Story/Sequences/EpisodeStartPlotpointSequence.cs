namespace Vantor;

/// <summary>A season's title and opening. It is the first thing that the season shows.</summary>
public sealed class EpisodeStartPlotpointSequence(EpisodeStartPlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override bool WaitsForCalm => false;

    protected override void Play(VantorPlotpoint player)
    {
        if (!isTutorial)
            player.PlayAudio(VantorAudioDataBase.EPISODE_START);
        base.Play(player);
    }
}
