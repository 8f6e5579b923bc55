using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Scales a dialog down when it is taller than the window, also after either of them changes its size.</summary>
internal sealed class DialogFit : Component
{
    /// <summary>Room for the shadow below the panel.</summary>
    private const float Footroom = 16;

    private IPopup? dialog;
    private float headroom;
    private (float Dialog, float Window) fittedHeights;

    private (float Dialog, float Window) Heights => (Transform.Size.Y, Transform.Parent!.Size.Y);

    /// <returns>The scale at which the dialog fits now.</returns>
    public float Follow(IPopup dialog, float headroom)
    {
        (this.dialog, this.headroom) = (dialog, headroom);
        return Fit();
    }

    protected override void OnLateUpdate()
    {
        if (dialog is { isTransitioning: false } && Heights != fittedHeights)
            Transform.LocalScale = new Vector3(Fit());
    }

    private float Fit()
    {
        fittedHeights = Heights;
        var takesHeightFromWindow = Transform.AnchorMin.Y != Transform.AnchorMax.Y;
        var isCentred = Transform.AnchorMin.Y == 0.5f;
        if (takesHeightFromWindow || !isCentred)
            return 1;

        var (window, own, y) = (Transform.Parent!.Rect, Transform.Rect, Transform.LocalPosition.Y);
        var above = (window.Top - y) / (own.Top + headroom);
        var below = (y - window.Bottom) / (Footroom - own.Bottom);
        return Math.Clamp(Math.Min(above, below), DialogUtility.MIN_SCALE, 1);
    }
}
