using Tessaro.Engine;

namespace Vantor;

/// <summary>The very first title, which keeps a new player waiting less.</summary>
[Authored]
public sealed class VantorPlotpointEpisodeTitleActionEp1 : VantorPlotpointEpisodeTitleAction
{
    protected override float BLOCK_INPUT_DELAY => 1;

    protected override float AUDIO_FADE_DURATION => 1;
}
