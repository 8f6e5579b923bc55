/*
 * Points the tutorial arrow at the season bar, which it finds by view type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnAscendButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<SeasonBarView>("FtueShowArrowOnAscendButtonAction could not find a Season bar view");
}
