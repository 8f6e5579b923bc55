/*
 * Tutorial step that targets the scheme view whose schemeId equals the authored one; the failure
 * message includes that id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapSchemeButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueTapSchemeButtonAction could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}
