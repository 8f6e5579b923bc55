using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Plays a season's title music, and holds the title for a moment.</summary>
[Authored]
public class VantorPlotpointEpisodeTitleAction : VantorPlotpointAction
{
    private bool hasBeenSeen;

    public override bool isBlocking => !hasBeenSeen;

    protected virtual float BLOCK_INPUT_DELAY => 3;

    protected virtual float AUDIO_FADE_DURATION => 3;

    protected override void Begin(Lifetime lifetime)
    {
        plotpoint.StopAudio();
        var music = (plotpoint.services.audioController as ClipAudioController)?.PlaySound(VantorAudioDataBase.EPISODE_TITLE);
        lifetime.OnEnd(() => music?.FadeOutAndStop(AUDIO_FADE_DURATION));
        lifetime.After(BLOCK_INPUT_DELAY, () => hasBeenSeen = true);
    }
}

/// <summary>The title of the first season. It keeps a new player waiting for a shorter time.</summary>
[Authored]
public sealed class VantorPlotpointEpisodeTitleActionEp1 : VantorPlotpointEpisodeTitleAction
{
    protected override float BLOCK_INPUT_DELAY => 1;

    protected override float AUDIO_FADE_DURATION => 1;
}
