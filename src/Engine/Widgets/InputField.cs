/*
 * Edits a text with a caret of its own. BeginEditing subscribes to typed text and EndEditing
 * undoes that; in between, OnUpdate reads the keys, ends the editing on a press elsewhere and lets
 * the caret blink. Typing, pasting and deleting go through the Text setter, which redraws and
 * raises Changed. The caret and firstShown are places in the text, counted in UTF-16 units, and
 * the label gets just the stretch between firstShown and what still fits. KeyRepeat turns held
 * keys into repeated ones.
 */
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// A line of text that the player can change. It takes the keyboard with a click and gives it back with the next one
/// elsewhere. Its look follows the switch "Editing" of the animator on its object.
/// </summary>
public class InputField : TapArea, IPressHandler
{
    private const float BlinkSeconds = 0.5f;

    private string text = "";
    private int caret;
    private int firstShown;
    private bool allSelected;
    private double editingSince;
    private Sprite? mark;
    private KeyRepeat keys = null!;

    /// <summary>The player or the program changed the text.</summary>
    public event Action<string>? Changed;

    /// <summary>The player has pressed Enter.</summary>
    public event Action? Entered;

    [Authored]
    public Label Label { get; init; } = null!;

    /// <summary>Shown while there is no text.</summary>
    [Authored]
    public Label? Placeholder { get; init; }

    /// <summary>
    /// Limits what Insert takes in, counted in UTF-16 units. The setter of Text checks neither this
    /// nor Filter.
    /// </summary>
    [Authored]
    public int MostCharacters { get; set; } = 100;

    /// <summary>Says which characters may be entered; null takes all.</summary>
    public Func<char, bool>? Filter { get; set; }

    public bool Interactable { get; set; } = true;

    public bool IsEditing { get; private set; }

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;

            text = value;
            // A shorter text could leave the caret behind its end, where cutting out the shown
            // part would throw.
            caret = Math.Min(caret, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    private Input Input => Stage.Get<Input>();

    public void BeginEditing()
    {
        // A second start would subscribe Insert twice and enter each typed character double.
        if (IsEditing || !IsRunning || !Interactable)
            return;

        IsEditing = true;
        caret = text.Length;
        editingSince = Clock.UnscaledNow;
        Input.TextEntered += Insert;
        Input.StartTyping();
        Show();
    }

    public void EndEditing()
    {
        if (!IsEditing)
            return;

        IsEditing = false;
        allSelected = false;
        Input.TextEntered -= Insert;
        Input.StopTyping();
        Show();
    }

    public void OnPointerClick(PointerEvent pointer) => BeginEditing();

    protected internal override void OnCreated()
    {
        base.OnCreated();
        keys = new KeyRepeat(Input, Clock);
        Label.Markup = false; // what players type is no markup
        // Set past the property, so that the authored text raises no Changed.
        text = Label.Text;
        Show();
    }

    protected internal override void OnDisabled()
    {
        // Otherwise the input would go on calling Insert on a disabled field.
        EndEditing();
        base.OnDisabled();
    }

    protected internal override void OnUpdate()
    {
        if (!IsEditing)
            return;

        ObeyKeys();
        if (Input.PointerWentDown && Input.Hit(Input.PointerPosition) != this)
            EndEditing();
        ShowMark();
    }

    /// <summary>
    /// Moving, deleting and pasting repeat while their key is held; the rest act once a press. Copy
    /// and Cut take the whole text, as there is no selecting a part of it.
    /// </summary>
    private void ObeyKeys()
    {
        if (keys.Works(Key.Left))
            MoveCaret(Before(caret));
        if (keys.Works(Key.Right))
            MoveCaret(Behind(caret));
        if (Input.WentDown(Key.Home))
            MoveCaret(0);
        if (Input.WentDown(Key.End))
            MoveCaret(text.Length);
        if (keys.Works(Key.Backspace))
            Remove(Before(caret), caret);
        if (keys.Works(Key.Delete))
            Remove(caret, Behind(caret));
        if (Input.WentDown(Key.SelectAll))
            allSelected = text.Length > 0;
        if (Input.WentDown(Key.Copy))
            Stage.Get<Device>().Clipboard = text;
        if (keys.Works(Key.Paste))
            Insert(Stage.Get<Device>().Clipboard);
        if (Input.WentDown(Key.Cut))
        {
            Stage.Get<Device>().Clipboard = text;
            Text = "";
        }

        // Editing ends before Entered is raised, so handlers find IsEditing false and may begin
        // anew. Escape ends it too, and keeps the text.
        var isEntered = Input.WentDown(Key.Enter);
        if (isEntered || Input.WentDown(Key.Escape))
            EndEditing();
        if (isEntered)
            Entered?.Invoke();
    }

    /// <summary>One character back. Some of them, such as emoji, are two of the text's.</summary>
    private int Before(int place) => place > 1 && char.IsSurrogatePair(text, place - 2) ? place - 2 : Math.Max(0, place - 1);

    /// <summary>
    /// One character on, over both halves of a pair: in a letter, an emoji and a letter, place 1
    /// leads to 3.
    /// </summary>
    private int Behind(int place) =>
        place < text.Length - 1 && char.IsSurrogatePair(text, place) ? place + 2 : Math.Min(text.Length, place + 1);

    private void MoveCaret(int place)
    {
        allSelected = false;
        caret = place;
        // The blink starts over, so that the caret is seen right after each move.
        editingSince = Clock.UnscaledNow;
        ShowText();
    }

    private void Remove(int from, int to)
    {
        if (allSelected)
        {
            allSelected = false;
            Text = "";
        }
        else
        {
            // Set before Text, whose setter draws the caret's surroundings. Backspace at the very
            // start gives an empty range, and the equal text then raises nothing.
            caret = from;
            Text = text.Remove(from, to - from);
        }
    }

    private void Insert(string entered)
    {
        // A selected text is about to be replaced, so its length counts as room.
        var accepted = Accept(entered, MostCharacters - (allSelected ? 0 : text.Length));
        if (accepted.Length == 0)
            return;

        if (allSelected)
            Remove(0, 0);
        // The caret moves before the setter draws: with the caret at 1 in "abc", entering "XY"
        // gives "aXYbc" and caret 3.
        var before = caret;
        caret += accepted.Length;
        Text = text.Insert(before, accepted);
    }

    /// <summary>
    /// Drops control characters, line breaks among them, and what Filter refuses. Zero or negative
    /// room takes nothing.
    /// </summary>
    private string Accept(string entered, int room)
    {
        var accepted = string.Concat(
            entered.Where(character => !char.IsControl(character) && Filter?.Invoke(character) != false).Take(room)
        );
        var isCut = accepted.Length > 0 && char.IsHighSurrogate(accepted[^1]); // the rest had no room
        return isCut ? accepted[..^1] : accepted;
    }

    private void Show()
    {
        ShowText();
        Object.Get<Animator>()?.SetBool("Editing", IsEditing);
        if (Placeholder is not null)
            Placeholder.Enabled = text.Length == 0 && !IsEditing;
        if (IsEditing || mark is not null)
            ShowMark();
    }

    /// <summary>As much as there is room for, with the caret in it.</summary>
    private void ShowText()
    {
        // A label that wraps gets the whole text.
        var room = Label.Wrap ? float.PositiveInfinity : Label.Transform.Size.X;
        var end = text.Length;
        // Scrolls just as far as the caret needs. With ten characters of width 10 and room for
        // five, a caret at 10 shows places 5 to 10, and moving it to 2 shows 2 to 7. Deleting the
        // last character from the first of these makes the final loop step back to 4, so that no
        // room is left empty.
        firstShown = Math.Min(firstShown, caret);
        while (firstShown < caret && !Fits(firstShown, caret))
            firstShown = Math.Min(caret, Behind(firstShown));
        while (end > caret && !Fits(firstShown, end))
            end = Before(end);
        while (firstShown > 0 && Fits(Before(firstShown), end))
            firstShown = Before(firstShown);
        Label.Text = text[firstShown..end];

        bool Fits(int from, int to) => Label.Measure(text[from..to]).X <= room;
    }

    /// <summary>A blinking caret, or a light over the whole text when all of it is selected.</summary>
    private void ShowMark()
    {
        mark ??= MakeMark();
        // Lit for the first half of each second since editingSince, and steadily while all is
        // selected.
        mark.Enabled = IsEditing && (allSelected || (Clock.UnscaledNow - editingSince) % (2 * BlinkSeconds) < BlinkSeconds);
        if (!mark.Enabled)
            return;

        var start = StartOfText();
        var from = allSelected ? 0 : Label.Measure(text[firstShown..caret]).X;
        var width = allSelected ? Label.PreferredWidth : Math.Max(2, Label.FontSize / 12);
        mark.Alpha = allSelected ? 0.3f : 1;
        mark.Transform.Size = new Vector2(width, Label.FontSize * 1.1f);
        // The mark is placed by its middle, hence half the width.
        mark.Transform.LocalPosition = new Vector3(start + from + width / 2, Label.Transform.Rect.Centre.Y, 0);
    }

    /// <summary>
    /// Where the shown text begins. In a label from -100 to 100, a text 80 wide begins at -100, 20
    /// or -40 when aligned left, right or centred.
    /// </summary>
    private float StartOfText()
    {
        var room = Label.Transform.Rect;
        var free = room.Width - Label.PreferredWidth;
        return Label.Alignment switch
        {
            TextAlignment.TopLeft or TextAlignment.Left or TextAlignment.BottomLeft => room.Left,
            TextAlignment.TopRight or TextAlignment.Right or TextAlignment.BottomRight => room.Left + free,
            _ => room.Left + free / 2,
        };
    }

    private Sprite MakeMark()
    {
        var made = new SceneObject("caret", Label.Object).Add<Sprite>();
        made.Colour = Label.Colour;
        made.Layer = Label.Layer;
        made.Order = Label.Order;
        return made;
    }
}

/// <summary>Repeats a key that is held down, as other programs do.</summary>
internal sealed class KeyRepeat(Input input, Clock clock)
{
    private const float FirstWait = 0.4f;
    private const float NextWait = 0.04f;

    private Key held;
    private double next;

    /// <summary>
    /// True at the press, again after 0.4 seconds and then every 0.04 seconds at most. Pressing
    /// another key takes over the repeating, so the older one stops even while it is still down.
    /// </summary>
    public bool Works(Key key)
    {
        if (input.WentDown(key))
        {
            held = key;
            next = clock.UnscaledNow + FirstWait;
            return true;
        }

        if (held != key || !input.IsDown(key) || clock.UnscaledNow < next)
            return false;

        next = clock.UnscaledNow + NextWait;
        return true;
    }
}
