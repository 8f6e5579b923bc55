using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Moves background and actors until one of three marks is in the middle.</summary>
[Authored]
public sealed class VantorPlotpointPanAction : VantorPlotpointAction
{
    [Authored]
    private float duration = 0.75f;

    [Authored]
    private Ease easing = Ease.EaseOutQuad;

    [Authored]
    public PanTarget panTarget { get; private set; }

    [Authored("instantaneous")]
    public bool isInstantaneous { get; private set; }

    private Vector3 End => -plotpoint.GetPanTarget(panTarget).LocalPosition;

    public void EndPan() => plotpoint.PanTo(End);

    protected override void Begin(Lifetime lifetime)
    {
        var start = plotpoint.panContainer!.LocalPosition;
        if (!isInstantaneous && End.X != start.X)
        {
            // The picture moves against the view.
            plotpoint.services.audioController.PlaySFXSound(
                End.X > start.X ? VantorAudioDataBase.CAM_LEFT : VantorAudioDataBase.CAM_RIGHT
            );
        }

        lifetime.OnEnd(EndPan);
        lifetime.Run(
            Glide(isInstantaneous ? 0 : duration, share =>
                plotpoint.PanTo(TweenEquations.ChangeVector(share, start, End - start, 1, easing))
            )
        );
    }
}
