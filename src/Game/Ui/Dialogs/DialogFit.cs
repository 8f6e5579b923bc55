using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Keeps a dialog inside the window, also after either of them changes its size, and some buttons away from the mouse: who clicks on
/// in the same place mustn't pay there, or close what he hasn't read. The dialog moves first, and shrinks if it has to.
/// </summary>
internal sealed class DialogFit : Component
{
    /// <summary>Room for the shadow below the panel.</summary>
    private const float Footroom = 16;

    /// <summary>Under a header there may also be an arrow, which points at a button from below.</summary>
    private const float ArrowRoom = 130;

    /// <summary>Between the mouse and such a button.</summary>
    private const float HandRoom = 30;

    private IPopup? dialog;
    private float headroom;
    private (float Dialog, float Window, float Header) fittedHeights;

    /// <summary>How far something that was put above the dialog reaches over its upper edge. The dialog also moves down for it.</summary>
    public float HeaderHeight { get; set; }

    private (float Dialog, float Window, float Header) Heights => (Transform.Size.Y, Transform.Parent!.Size.Y, HeaderHeight);

    private float Top => Transform.Rect.Top + Math.Max(headroom, HeaderHeight);

    private float Bottom => Transform.Rect.Bottom - (HeaderHeight > 0 ? ArrowRoom : Footroom);

    /// <returns>The scale at which the dialog fits now.</returns>
    public float Follow(IPopup dialog, float headroom)
    {
        (this.dialog, this.headroom) = (dialog, headroom);
        return Fit();
    }

    /// <summary>Only a price flees from a mouse that has come to it meanwhile. The other buttons may be what the player aims at.</summary>
    public void AvoidHand()
    {
        if (dialog is { isTransitioning: false } && FindShiftsUnderHand(IsPrice).Any(shifts => shifts is (< 0, > 0)))
            Fit();
    }

    protected override void OnLateUpdate()
    {
        if (dialog is { isTransitioning: false } && Heights != fittedHeights)
            Fit();
    }

    private float Fit()
    {
        fittedHeights = Heights;
        var takesHeightFromWindow = Transform.AnchorMin.Y != Transform.AnchorMax.Y;
        var isCentred = Transform.AnchorMin.Y == 0.5f;
        if (takesHeightFromWindow || !isCentred)
            return 1;

        const float LeastShare = 0.8f;
        var largest = Math.Clamp(Transform.Parent!.Rect.Height / (Top - Bottom), DialogUtility.MIN_SCALE, 1);
        for (var scale = largest; scale > largest * LeastShare && !TryToFit(scale); scale -= 0.02f) { }
        return Transform.LocalScale.X;
    }

    /// <summary>Moves the dialog as little as it can. It stays whole even where that leaves such a button under the mouse.</summary>
    private bool TryToFit(float scale)
    {
        (Transform.LocalScale, Transform.Shift) = (new Vector3(scale), default);
        var (window, y) = (Transform.Parent!.Rect, Transform.LocalPosition.Y);
        var (lowest, highest) = (window.Bottom - y - Bottom * scale, window.Top - y - Top * scale);
        var usual = Math.Min(highest, Math.Max(lowest, 0));

        var underHand = FindShiftsUnderHand(button => button.avoidsMouse || IsPrice(button));
        var free = underHand
            .SelectMany(shifts => new[] { shifts.From, shifts.To })
            .Where(shift => shift >= lowest && shift <= highest)
            .Append(usual)
            .Where(shift => !underHand.Any(shifts => shifts.From < shift && shift < shifts.To))
            .OrderBy(shift => Math.Abs(shift - usual))
            .ToArray();
        Transform.Shift = new Vector2(0, free is [var nearest, ..] ? nearest : usual);
        return free is not [];
    }

    /// <summary>How far up from here the dialog would have to be to have such a button under the mouse, for each that could be.</summary>
    private (float From, float To)[] FindShiftsUnderHand(Func<TzoButton, bool> mustAvoid)
    {
        var hand = Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition);
        return
        [
            .. Object
                .GetBelow<TzoButton>()
                .Where(mustAvoid)
                .Select(button => button.Transform.WorldBounds)
                .Where(place => place.Left <= hand.X && hand.X <= place.Right)
                .Select(place => (Way(place.Top) - HandRoom, Way(place.Bottom) + HandRoom)),
        ];

        float Way(float from) => (hand.Y - from) * Screen.UnitsPerWorldUnit;
    }

    private bool IsPrice(TzoButton button) =>
        button is { spends: true, paysEachClick: false } && button != Stage.Get<QuickClicks>().Aim;
}
