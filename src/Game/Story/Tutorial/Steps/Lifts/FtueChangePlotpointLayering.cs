/*
 * Lifts the layerables of the plotpoint itself, without searching for a view.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueChangePlotpointLayering : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() => plotpoint.layerables;
}
