using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Keeps a click from paying a price that it can't have been meant for: one that has just come up by itself, or in the place of
/// what the player has just clicked. Such a click does nothing. All others count.
/// </summary>
public sealed class StrayClicks
{
    /// <summary>A player who clicks sooner after something has changed hasn't seen the change.</summary>
    private const double SecondsToReact = 0.5;

    /// <summary>What comes so soon after a click belongs to it: the second half of a double click, and what the click brings up.</summary>
    private const double SameClick = 0.3;

    /// <summary>In pixels.</summary>
    private const float SamePlace = 24;

    private static readonly Vector2 Nowhere = new(float.NegativeInfinity);

    private readonly Stage stage = Stage.Current;

    /// <summary>The last click that counted. Once it has opened something, its place doesn't matter any more.</summary>
    private (Vector2 Place, double Time, TzoButton? Button) last = (Nowhere, double.PositiveInfinity, null);

    /// <summary>When something came up by itself.</summary>
    private double surprise = double.NegativeInfinity;

    /// <summary>The last list that has moved by itself, and when.</summary>
    private (SceneObject? List, double Time) move = (null, double.NegativeInfinity);

    public StrayClicks() => stage.Get<Input>().Pressing += IsMeant;

    /// <summary>Something has just come up by itself, and the player can't have seen it yet.</summary>
    public bool IsSurprised => Now - surprise <= SecondsToReact;

    private double Now => stage.Clock.UnscaledNow;

    /// <summary>The player has just clicked or pressed a key for it. A click that buys customers asks for nothing else.</summary>
    private bool IsAskedFor =>
        stage.Get<Input>() is var input
        && (
            input.KeyWentDown
            || (last.Button is not { paysEachClick: true } && (input.PointerWentUp || Now - last.Time <= SameClick))
        );

    /// <summary>Whether the hand has stayed where it was between two clicks.</summary>
    public static bool IsSamePlace(Vector2 first, Vector2 second) => Vector2.Distance(first, second) <= SamePlace;

    /// <summary>To be called when something comes up where the player may be clicking.</summary>
    public void NoteChange()
    {
        if (IsAskedFor)
            (last.Place, surprise) = (Nowhere, double.NegativeInfinity);
        else
            surprise = Now;
    }

    /// <summary>To be called in each frame in which a list moves by itself: the price under the mouse is another one now.</summary>
    public void NoteMove(SceneObject list) => move = (list, Now);

    private bool IsMeant(Vector2 place)
    {
        var button = stage.Get<Input>().Hit(place)?.Object.GetAbove<TzoButton>();
        if (button is { isPrice: true } && (IsSurprised || HasJustMoved(button) || IsMeantForLast(place, button)))
            return false;

        last = (place, Now, button);
        return true;
    }

    private bool HasJustMoved(TzoButton button) =>
        Now - move.Time <= SecondsToReact && move.List is { } list && button.Object.IsBelow(list);

    private bool IsMeantForLast(Vector2 place, TzoButton button)
    {
        if (last.Button is null || !IsSamePlace(place, last.Place))
            return false;

        var longestPause = button.paysEachClick ? 0 : SameClick;
        return Now - last.Time < (button == last.Button ? longestPause : SecondsToReact);
    }
}
