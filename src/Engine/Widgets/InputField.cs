using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// A line of text that the player can change. It takes the keyboard with a tap and gives it back with the next one
/// elsewhere. Its look follows the switch "Editing" of the animator on its object.
/// </summary>
public class InputField : TapArea, IPressHandler
{
    private const float BlinkSeconds = 0.5f;

    private string text = "";
    private int caret;
    private bool allSelected;
    private float editingSince;
    private Sprite? mark;
    private KeyRepeat keys = null!;

    /// <summary>The player or the program changed the text.</summary>
    public event Action<string>? Changed;

    /// <summary>The player is done: with Enter, or by tapping elsewhere.</summary>
    public event Action<string>? Submitted;

    [Authored] public Label Label { get; init; } = null!;

    /// <summary>Shown while there is no text.</summary>
    [Authored] public Label? Placeholder { get; init; }

    [Authored] public int MostCharacters { get; set; } = 100;

    /// <summary>Says which characters may be entered; null takes all.</summary>
    public Func<char, bool>? Filter { get; set; }

    public bool Interactable { get; set; } = true;

    public bool IsEditing { get; private set; }

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;

            text = value;
            caret = Math.Min(caret, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    private Input Input => Stage.Get<Input>();

    public void BeginEditing()
    {
        if (IsEditing || !IsRunning || !Interactable) return;

        IsEditing = true;
        caret = text.Length;
        editingSince = Clock.UnscaledNow;
        Input.TextEntered += Insert;
        Input.StartTyping();
        Show();
    }

    public void EndEditing()
    {
        if (!IsEditing) return;

        IsEditing = false;
        allSelected = false;
        Input.TextEntered -= Insert;
        Input.StopTyping();
        Show();
        Submitted?.Invoke(text);
    }

    public void OnPointerClick(PointerEvent pointer) => BeginEditing();

    protected internal override void OnCreated()
    {
        base.OnCreated();
        keys = new KeyRepeat(Input, Clock);
        Label.Markup = false; // what players type is no markup
        text = Label.Text;
        Show();
    }

    protected internal override void OnDisabled()
    {
        EndEditing();
        base.OnDisabled();
    }

    protected internal override void OnUpdate()
    {
        if (!IsEditing) return;

        ObeyKeys();
        if (Input.PointerWentDown && Input.Hit(Input.PointerPosition) != this) EndEditing();
        ShowMark();
    }

    private void ObeyKeys()
    {
        if (keys.Works(Key.Left)) MoveCaret(caret - 1);
        if (keys.Works(Key.Right)) MoveCaret(caret + 1);
        if (Input.WentDown(Key.Home)) MoveCaret(0);
        if (Input.WentDown(Key.End)) MoveCaret(text.Length);
        if (keys.Works(Key.Backspace)) Remove(caret - 1);
        if (keys.Works(Key.Delete)) Remove(caret);
        if (Input.WentDown(Key.SelectAll)) allSelected = text.Length > 0;
        if (Input.WentDown(Key.Copy)) Stage.Get<Device>().Clipboard = text;
        if (keys.Works(Key.Paste)) Insert(Stage.Get<Device>().Clipboard);
        if (Input.WentDown(Key.Cut))
        {
            Stage.Get<Device>().Clipboard = text;
            Text = "";
        }

        if (Input.WentDown(Key.Enter) || Input.WentDown(Key.Escape)) EndEditing();
    }

    private void MoveCaret(int place)
    {
        allSelected = false;
        caret = Math.Clamp(place, 0, text.Length);
        editingSince = Clock.UnscaledNow;
    }

    private void Remove(int place)
    {
        if (allSelected)
        {
            allSelected = false;
            Text = "";
        }
        else if (place >= 0 && place < text.Length)
        {
            caret = place;
            Text = text.Remove(place, 1);
        }
    }

    private void Insert(string entered)
    {
        if (allSelected) Remove(0);

        var room = MostCharacters - text.Length;
        var accepted = new string([.. entered.Where(character => !char.IsControl(character) && Filter?.Invoke(character) != false).Take(room)]);
        if (accepted.Length == 0) return;

        var before = caret;
        caret += accepted.Length;
        Text = text.Insert(before, accepted);
    }

    private void Show()
    {
        Label.Text = text;
        Object.Get<Animator>()?.SetBool("Editing", IsEditing);
        if (Placeholder is not null) Placeholder.Enabled = text.Length == 0 && !IsEditing;
        if (IsEditing || mark is not null) ShowMark();
    }

    /// <summary>A blinking caret, or a light over the whole text when all of it is selected.</summary>
    private void ShowMark()
    {
        mark ??= MakeMark();
        mark.Enabled = IsEditing && (allSelected || (Clock.UnscaledNow - editingSince) % (2 * BlinkSeconds) < BlinkSeconds);
        if (!mark.Enabled) return;

        var start = StartOfText();
        var from = allSelected ? 0 : Label.Measure(text[..caret]).X;
        var width = allSelected ? Label.PreferredWidth : Math.Max(2, Label.FontSize / 12);
        mark.Alpha = allSelected ? 0.3f : 1;
        mark.Transform.Size = new Vector2(width, Label.FontSize * 1.1f);
        mark.Transform.LocalPosition = new Vector3(start + from + width / 2, Label.Transform.Rect.Centre.Y, 0);
    }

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
