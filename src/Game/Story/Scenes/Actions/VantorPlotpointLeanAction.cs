using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Slides an actor's place into the picture or out of it.</summary>
[Authored]
public sealed class VantorPlotpointLeanAction : VantorPlotpointAction
{
    private const float OFFSET = 3.5f;
    private const float CROSS_OFFSET = -4.5f;

    [Authored]
    private bool leanIn;

    [Authored]
    private bool facingLeft;

    [Authored]
    private bool cross;

    [Authored]
    private int slotIndex;

    [Authored]
    private float duration = 0.5f;

    protected override void Begin(Lifetime lifetime)
    {
        var slot = plotpoint.GetSlot(slotIndex)!;
        var away = (cross ? CROSS_OFFSET : OFFSET) * (facingLeft ? 1 : -1) * Screen.UnitsPerWorldUnit;
        var (start, target) = leanIn ? (away, 0f) : (0f, away);

        plotpoint.services.audioController.PlaySFXSound(
            leanIn ? VantorAudioDataBase.TUT_CHAR_WHOOSH_IN : VantorAudioDataBase.TUT_CHAR_WHOOSH_OUT
        );
        lifetime.OnEnd(() => Place(1));
        lifetime.Run(Glide(duration, Place));

        void Place(float share) => slot.Shift = new Vector2(float.Lerp(start, target, share * share * (3 - 2 * share)), 0);
    }
}
