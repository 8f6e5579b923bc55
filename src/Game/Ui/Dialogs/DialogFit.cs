using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Keeps a dialog inside the window, also after either of them changes its size: it moves first, and shrinks if it has to.</summary>
internal sealed class DialogFit : Component
{
    /// <summary>Room for the shadow below the panel.</summary>
    private const float Footroom = 16;

    /// <summary>Under a header there may also be an arrow, which points at a button from below.</summary>
    private const float ArrowRoom = 130;

    private IPopup? dialog;
    private float headroom;
    private (float Dialog, float Window, float Header) fittedHeights;

    /// <summary>How far something that was put above the dialog reaches over its upper edge. The dialog also moves down for it.</summary>
    public float HeaderHeight { get; set; }

    private (float Dialog, float Window, float Header) Heights => (Transform.Size.Y, Transform.Parent!.Size.Y, HeaderHeight);

    /// <returns>The scale at which the dialog fits now.</returns>
    public float Follow(IPopup dialog, float headroom)
    {
        (this.dialog, this.headroom) = (dialog, headroom);
        MoveAwayFromHand();
        return Fit();
    }

    protected override void OnLateUpdate()
    {
        if (dialog is { isTransitioning: false } && Heights != fittedHeights)
            Transform.LocalScale = new Vector3(Fit());
    }

    /// <summary>Who clicks on in the same place mustn't pay there: no price opens under the mouse, unless it has just been shown there.</summary>
    private void MoveAwayFromHand()
    {
        const float Gap = 0.3f;
        var hand = Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition);
        var price = Object
            .GetBelow<TzoButton>()
            .FirstOrDefault(button => button.isPaidOnce && button.Transform.WorldBounds.Contains(hand));
        if (price is null || dialog is SchemeCardUpgradeDialog)
            return;

        var bounds = price.Transform.WorldBounds;
        var (up, down) = (hand.Y - bounds.Bottom + Gap, hand.Y - bounds.Top - Gap);
        Transform.Position += Vector3.UnitY * (up < -down ? up : down);
    }

    private float Fit()
    {
        fittedHeights = Heights;
        var takesHeightFromWindow = Transform.AnchorMin.Y != Transform.AnchorMax.Y;
        var isCentred = Transform.AnchorMin.Y == 0.5f;
        if (takesHeightFromWindow || !isCentred)
            return 1;

        Transform.Shift = default;
        var (window, own, y) = (Transform.Parent!.Rect, Transform.Rect, Transform.LocalPosition.Y);
        var top = own.Top + Math.Max(headroom, HeaderHeight);
        var bottom = own.Bottom - (HeaderHeight > 0 ? ArrowRoom : Footroom);
        var scale = Math.Clamp(window.Height / (top - bottom), DialogUtility.MIN_SCALE, 1);

        var (lowest, highest) = (window.Bottom - y - bottom * scale, window.Top - y - top * scale);
        Transform.Shift = new Vector2(0, Math.Min(highest, Math.Max(lowest, 0)));
        return scale;
    }
}
