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
