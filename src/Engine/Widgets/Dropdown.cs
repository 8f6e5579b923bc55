using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Shows one of several options and lists all of them when tapped.</summary>
public class Dropdown : Button
{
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
            var chosen = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (chosen == this.value)
                return;

            this.value = chosen;
            Show();
            Changed?.Invoke(chosen);
        }
    }

    public bool IsOpen => list is { IsAlive: true };

    private bool HasRoomBelow
    {
        get
        {
            var lowest = Transform.ToWorld(new Vector3(0, Transform.Rect.Bottom - options.Count * Transform.Size.Y, 0));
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

    private void Toggle()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    private void Close()
    {
        list?.Destroy();
        list = null;
    }

    private void Open()
    {
        list = new SceneObject("options", Object);
        list.Transform.Size = Transform.Size;
        list.Add(new Canvas { Layer = Caption.Layer, Order = short.MaxValue }); // above whatever follows in the view
        AddOutside(list);

        var first = Transform.Size.Y * (HasRoomBelow ? -1 : options.Count);
        var back = new SceneObject("face", list).Add(new Sprite { Picture = Row });
        back.Transform.Size = Transform.Size * new Vector2(1, options.Count);
        back.Transform.Offset = new Vector2(0, first - Transform.Size.Y * (options.Count - 1) / 2);
        for (var i = 0; i < options.Count; i++)
            AddOption(i, first - i * Transform.Size.Y);
    }

    /// <summary>A tap beside the list closes it and does nothing else.</summary>
    private void AddOutside(SceneObject parent)
    {
        var outside = new SceneObject("outside", parent).Add<Button>();
        outside.Transform.Size = new Vector2(10000);
        outside.Clicked += Close;
    }

    private void AddOption(int place, float height)
    {
        var size = Transform.Size;
        var row = new SceneObject(options[place], list).Add<Button>();
        row.Transform.Size = size;
        row.Transform.Offset = new Vector2(0, height);
        row.Clicked += () =>
        {
            Close();
            Value = place;
        };

        var text = new SceneObject("label", row.Object).Add<Label>();
        text.Transform.Size = Caption.Transform.Size;
        text.Transform.Offset = Caption.Transform.Offset;
        text.Text = options[place];
        text.FontSize = Caption.FontSize;
        text.Colour = Caption.Colour;
        text.Outline = Caption.Outline;
        text.Alignment = Caption.Alignment;
    }
}
