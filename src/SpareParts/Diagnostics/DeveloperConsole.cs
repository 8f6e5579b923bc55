using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// The stage's newest errors, written over the picture for the game's developers: <c>stage.Get&lt;DeveloperConsole&gt;()</c>. It
/// notes them from its first use on.
/// </summary>
public sealed class DeveloperConsole
{
    private const int MostErrors = 12;

    /// <summary>Oldest first.</summary>
    private readonly Queue<string> errors = [];
    private readonly Stage stage = Stage.Current;
    private Label? label;

    public DeveloperConsole() => stage.Logged += Note;

    /// <summary>Off until somebody wants to see it.</summary>
    public bool IsVisible
    {
        get => label is { Object.IsActive: true };
        set
        {
            label ??= value ? MakeLabel() : null;
            label?.Object.IsActiveSelf = value;
            Write();
        }
    }

    public void Clear()
    {
        errors.Clear();
        Write();
    }

    private void Note(LogEntry entry)
    {
        if (entry.Level is LogLevel.Log or LogLevel.Warning)
            return;

        if (errors.Count == MostErrors)
            errors.Dequeue();
        errors.Enqueue(entry.Text);
        Write();
    }

    private Label MakeLabel() =>
        new SceneObject("DeveloperConsole", stage.Get<Screen>().Canvas).Add(
            new Label
            {
                Alignment = TextAlignment.TopLeft,
                Wrap = true,
                Markup = false,
                FontSize = 18,
                Outline = Colour.Parse("#000000"),
                Order = short.MaxValue,
            }
        );

    private void Write()
    {
        if (!IsVisible)
            return;

        label!.Layer = stage.Get<SortingLayers>().Names.Count - 1;
        label.Transform.Size = stage.Get<Screen>().Canvas.Transform.Size;
        label.Text = string.Join('\n', errors);
    }
}
