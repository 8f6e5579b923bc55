using System.Collections;
using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for a tap into the hole that an earlier step has cut.</summary>
[Authored]
public sealed class FtueTapRevealedAreaAction : FtueTapScreenAction
{
    protected override IEnumerator Run()
    {
        if (Views<FtueMaskView>().Any())
        {
            yield return base.Run();
            yield break;
        }

        sequence.DestroyPersistentInputBlocker();
        Debug.LogError("FtueTapRevealedAreaAction could not find any FtueMaskView (revealed area).");
    }

    protected override bool Counts(Vector2 worldPoint) => Views<FtueMaskView>().First().ContainsWorldPoint(worldPoint);
}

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
