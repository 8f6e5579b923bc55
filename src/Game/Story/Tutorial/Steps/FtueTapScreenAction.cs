using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for a tap anywhere. A press that is under way doesn't count.</summary>
[Authored]
public class FtueTapScreenAction : FtueActionBase
{
    protected override IEnumerator Run()
    {
        var input = Stage.Current.Get<Input>();
        sequence.DestroyPersistentInputBlocker();
        while (input.PointerIsDown)
            yield return null;
        yield return new Until(() =>
            input.PointerWentUp && Counts(Stage.Current.Get<Screen>().Camera.ToWorld(input.PointerPosition))
        );
    }

    protected virtual bool Counts(Vector2 worldPoint) => true;
}
