/*
 * Tutorial step that aims its tap at the season bar view and overrides KeepsTap with true.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapAscendButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() => Find<SeasonBarView>("FtueTapAscendButtonAction could not find a Season bar view");

    protected override bool KeepsTap => true;
}
