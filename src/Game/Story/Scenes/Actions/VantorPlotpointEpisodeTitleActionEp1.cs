using Tessaro.Engine;

namespace Vantor;

/// <summary>The title of the first season. It keeps a new player waiting for a shorter time.</summary>
[Authored]
public sealed class VantorPlotpointEpisodeTitleActionEp1 : VantorPlotpointEpisodeTitleAction
{
    protected override float BLOCK_INPUT_DELAY => 1;

    protected override float AUDIO_FADE_DURATION => 1;
}
