using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Drops clicks that the player didn't mean. In a row of quick clicks in one place, only what the first one hit answers, and nothing
/// that comes up there meanwhile. And nobody pays a price in the half second after it has come up or moved by itself.
/// </summary>
public sealed class StrayClicks
{
    /// <summary>A player who clicks goes by what was there so long ago.</summary>
    public const double SecondsToReact = 0.5;

    /// <summary>In seconds. A click that comes sooner after another in the same place belongs to its row.</summary>
    private const double QuickClick = 0.35;

    /// <summary>In seconds, between its halves.</summary>
    private const double DoubleClick = 0.3;

    /// <summary>In seconds. A player who reads what there is between two clicks takes so long, as for each line of a scene.</summary>
    private const double ClickOfReader = 1.5;

    /// <summary>In seconds. A player who pauses for so long, or gets no answer for so long, has looked at what is there now.</summary>
    private const double TimeToLook = 1;

    /// <summary>In pixels.</summary>
    private const float SamePlace = 24;

    private readonly Stage stage = Stage.Current;

    /// <summary>The last click.</summary>
    private (Vector2 Place, double Time) last = (new(float.NegativeInfinity), double.NegativeInfinity);

    /// <summary>What the row's first click hit. Null until one has hit something.</summary>
    private IPressHandler? aim;

    /// <summary>When the row's aim last answered a click.</summary>
    private double answer = double.NegativeInfinity;

    /// <summary>The last click has left the last line of a scene.</summary>
    private bool hasLeftScene;

    /// <summary>When something came up by itself.</summary>
    private double surprise = double.NegativeInfinity;

    /// <summary>The last list that has moved by itself, and when.</summary>
    private (SceneObject? List, double Time) move = (null, double.NegativeInfinity);

    public StrayClicks() => stage.Get<Input>().Pressing += IsMeant;

    /// <summary>Something has just come up by itself, and the player can't have seen it yet.</summary>
    public bool IsSurprised => Now - surprise <= SecondsToReact;

    private double Now => stage.Clock.UnscaledNow;

    /// <summary>Whether the hand has stayed where it was between two clicks.</summary>
    public static bool IsSamePlace(Vector2 first, Vector2 second) => Vector2.Distance(first, second) <= SamePlace;

    /// <summary>Goes on when the hand has clicked nothing for so many seconds. A player who clicks in a row sees little else.</summary>
    /// <param name="longest">In seconds. Then it goes on all the same.</param>
    public static IEnumerator UntilClicksEnd(float seconds, float longest = float.PositiveInfinity)
    {
        var (input, clock) = (Stage.Current.Get<Input>(), Stage.Current.Clock);
        for (float quiet = 0, waited = 0; quiet < seconds && waited < longest; waited += clock.UnscaledDelta)
        {
            yield return null;
            quiet = input.PointerWentDown || input.PointerIsDown ? 0 : quiet + clock.UnscaledDelta;
        }
    }

    /// <summary>
    /// To be called when something comes up where the player may be clicking. What follows a click or a key at once was asked for,
    /// but a click that buys customers asks for nothing else.
    /// </summary>
    public void NoteChange()
    {
        var input = stage.Get<Input>();
        var isClicked = input.PointerWentUp || Now - last.Time < QuickClick;
        if (!input.KeyWentDown && (!isClicked || aim is TzoButton { paysEachClick: true }))
            surprise = Now;
    }

    /// <summary>To be called in each frame in which a list moves by itself: the price under the mouse is another one now.</summary>
    public void NoteMove(SceneObject list) => move = (list, Now);

    /// <summary>To be called when a click closes what covers the whole game, such as a commercial: the row may go on in the game.</summary>
    public void TakeOver(Stage cover)
    {
        var input = cover.Get<Input>();
        (last, aim, answer) = ((input.PointerPosition, Now), FindTarget(input, input.PointerPosition), Now);
    }

    /// <summary>To be called when the last line of a scene is left. The next click there was meant for another line.</summary>
    public void NoteLastLine() => hasLeftScene = stage.Get<Input>().PointerWentUp; // otherwise it was a key, and the hand isn't clicking

    private static IPressHandler? FindTarget(Input input, Vector2 place) => input.Hit(place)?.Object.GetAbove<IPressHandler>();

    private bool IsMeant(Vector2 place)
    {
        var target = FindTarget(stage.Get<Input>(), place);
        var isPaidOnce = target is TzoButton { isPaidOnce: true };

        var isSamePlace = IsSamePlace(place, last.Place);
        var sinceClick = isSamePlace ? Now - last.Time : double.PositiveInfinity;
        var sinceAnswer = Now - answer;
        var isSecondHalf = isPaidOnce && target == aim && sinceAnswer < DoubleClick;
        var isNewRow = sinceClick >= (hasLeftScene ? ClickOfReader : QuickClick);
        var isLeftUnanswered = sinceAnswer >= TimeToLook && !isPaidOnce && !hasLeftScene;
        if (aim is null || isNewRow || isLeftUnanswered)
            aim = target;

        (last, hasLeftScene) = ((place, Now), false);
        if (target != aim || isSecondHalf)
            return false;

        answer = Now;
        return target is not TzoButton { isPrice: true } price || !IsUnseen(price);
    }

    private bool IsUnseen(TzoButton price) =>
        IsSurprised || (Now - move.Time <= SecondsToReact && move.List is { } list && price.Object.IsBelow(list));
}
