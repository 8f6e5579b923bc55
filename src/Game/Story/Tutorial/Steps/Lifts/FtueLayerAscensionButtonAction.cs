/*
 * Lifts the season bar's tutorial layerables, after looking the bar up by its view type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerAscensionButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<SeasonBarView>("FtueLayerAscensionButtonAction Navbar View Action could not find a SeasonBar view").ftueLayerables;
}
