/*
 * Keeps a chosen place in a list of texts and shows that text in the caption. A click runs Toggle,
 * which closes the list or has Open build it as a new child object: an oversized button for clicks
 * beside it, a backing sprite and a button for each row that Rows yields. Choosing a row closes
 * the list and sets Value, which raises Changed if the place is new. Turning the page calls Open
 * again, which destroys the old list first.
 */
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Shows one of several options and lists all of them when clicked.</summary>
public class Dropdown : Button
{
    /// <summary>A longer list shows this many options at a time, between two rows that turn the page.</summary>
    private const int PageLength = 5;

    private IReadOnlyList<string> options = [];
    private int value;
    private SceneObject? list;

    /// <summary>Another option was chosen, by the player or the program.</summary>
    public event Action<int>? Changed;

    /// <summary>Shows the chosen option; the listed ones are written like it.</summary>
    [Authored]
    public Label Caption { get; init; } = null!;

    /// <summary>Behind the listed options, stretched over all of them.</summary>
    [Authored]
    public Picture? Row { get; init; }

    public IReadOnlyList<string> Options
    {
        get => options;
        // The old place is kept if the new options have it. Going through Value clamps it and
        // raises Changed if it moves: place 4 with three new options becomes 2. Show follows
        // because Value returns early for an equal place, though its text may differ.
        set
        {
            options = value;
            Close();
            Value = this.value;
            Show();
        }
    }

    /// <summary>The chosen option's place in <see cref="Options"/>.</summary>
    public int Value
    {
        get => value;
        set
        {
            // With no options the upper bound is 0 rather than -1, which Math.Clamp would refuse
            // as less than the lower one.
            var chosen = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (chosen == this.value)
                return;

            this.value = chosen;
            Show();
            Changed?.Invoke(chosen);
        }
    }

    public bool IsOpen => list is { IsAlive: true };

    /// <summary>
    /// Seven options are still listed whole, since a page with its two arrows takes seven rows as
    /// well.
    /// </summary>
    private bool HasPages => options.Count > PageLength + 2;

    private int RowCount => HasPages ? PageLength + 2 : options.Count;

    private bool HasRoomBelow
    {
        get
        {
            // The lower edge that the list would have if it hung below, taken to the screen, where
            // it must not fall under 0.
            var lowest = Transform.ToWorld(new Vector3(0, Transform.Rect.Bottom - RowCount * Transform.Size.Y, 0));
            return Stage.Get<Screen>().Camera.ToScreen(new Vector2(lowest.X, lowest.Y)).Y >= 0;
        }
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Clicked += Toggle;
        Show();
    }

    protected internal override void OnDisabled()
    {
        Close();
        base.OnDisabled();
    }

    private void Show() => Caption.Text = value < options.Count ? options[value] : "";

    /// <summary>
    /// Opens at the page of the chosen option: place 7 gives 7 / 5 * 5 = 5.
    /// </summary>
    private void Toggle()
    {
        if (IsOpen)
            Close();
        else
            Open(value / PageLength * PageLength);
    }

    private void Close()
    {
        list?.Destroy();
        list = null;
    }

    private void Open(int firstOption)
    {
        Close();
        list = new SceneObject("options", Object);
        list.Transform.Size = Transform.Size;
        list.Add(new Canvas { Layer = Caption.Layer, Order = short.MaxValue }); // above whatever follows in the view
        AddOutside(list);

        // Offset of the top row; the others follow downwards. Three rows of height 40 lie at -40,
        // -80 and -120 when below, or at 120, 80 and 40 when above, and the backing is centred on
        // the middle one.
        var first = Transform.Size.Y * (HasRoomBelow ? -1 : RowCount);
        var back = new SceneObject("face", list).Add(new Sprite { Picture = Row });
        back.Transform.Size = Transform.Size * new Vector2(1, RowCount);
        back.Transform.Offset = new Vector2(0, first - Transform.Size.Y * (RowCount - 1) / 2);
        foreach (var (i, (text, click)) in Rows(firstOption).Index())
            AddRow(text, click, first - i * Transform.Size.Y);
    }

    private IEnumerable<(string Text, Action Click)> Rows(int firstOption)
    {
        var all = options.Select((text, place) => (text, (Action)(() => Choose(place))));
        if (!HasPages)
            return all;

        // The last page is filled up from the one before: with 12 options, 10 becomes 7 and places
        // 7 to 11 are listed. An arrow at either end therefore shows the same page again.
        var from = Math.Clamp(firstOption, 0, options.Count - PageLength);
        return [("↑", () => Open(from - PageLength)), .. all.Skip(from).Take(PageLength), ("↓", () => Open(from + PageLength))];
    }

    private void Choose(int place)
    {
        // Closed first, so that handlers of Changed find the list gone.
        Close();
        Value = place;
    }

    /// <summary>A click beside the list closes it and does nothing else.</summary>
    private void AddOutside(SceneObject parent)
    {
        var outside = new SceneObject("outside", parent).Add<Button>();
        outside.Transform.Size = new Vector2(10000);
        outside.Clicked += Close;
    }

    private void AddRow(string caption, Action click, float height)
    {
        var size = Transform.Size;
        var row = new SceneObject(caption, list).Add<Button>();
        row.Transform.Size = size;
        row.Transform.Offset = new Vector2(0, height);
        row.Clicked += click;

        var text = new SceneObject("label", row.Object).Add<Label>();
        text.Transform.Size = Caption.Transform.Size;
        text.Transform.Offset = Caption.Transform.Offset;
        text.Text = caption;
        text.FontSize = Caption.FontSize;
        text.Colour = Caption.Colour;
        text.Outline = Caption.Outline;
        text.Alignment = Caption.Alignment;
    }
}
