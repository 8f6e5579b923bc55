using System.Threading;
using Tessaro.Engine;
using Vantor.ContentTools;
using Background = System.Threading.Tasks.Task;

namespace Vantor.Play;

/// <summary>The command "view". It packs the content first, so a changed file shows without a build of the program.</summary>
/// <param name="shots">The folder for the pictures; null only shows the view in the window.</param>
internal sealed class ViewCommand(Player player, string? shots)
{
    /// <summary>Long enough for the clip that brings a view in.</summary>
    private const float SecondsBeforeShot = 1;

    private volatile bool hasContentChanged;

    public static bool PackContent() =>
        CommandLine.Run(
            ["build", Repository.Content, Repository.BuiltContent],
            new BuildCommand(new ContentFiles(), new AssetBundles())
        ) == CommandLine.Success;

    /// <summary>Shows every view in turn, and fails at the end with all that couldn't be shown.</summary>
    public void ShowAll(string content)
    {
        var failures = new List<string>();
        foreach (var preview in ViewPreview.OfAllBundles(player, content))
        {
            foreach (var view in preview.Views)
            {
                if (Try(() => preview.Show(view), view) is { } failure)
                    failures.Add(failure);
            }
        }

        if (failures.Count > 0)
            throw new PlayFailedException(string.Join(Environment.NewLine, failures));
    }

    public void Show(string name) => Inspect(name, ViewPreview.ShowNamed(player, Repository.BuiltContent, name));

    /// <summary>Shows the view again after each change of the content, until the window is closed.</summary>
    public void Watch(string name)
    {
        using var watcher = new FileSystemWatcher(Repository.Content)
        {
            IncludeSubdirectories = true,
            EnableRaisingEvents = true,
        };
        watcher.Changed += (_, _) => hasContentChanged = true;
        watcher.Created += (_, _) => hasContentChanged = true;
        watcher.Deleted += (_, _) => hasContentChanged = true;
        watcher.Renamed += (_, _) => hasContentChanged = true;
        while (true)
        {
            var failure = Try(() => ViewPreview.ShowNamed(player, Repository.BuiltContent, name), name);
            Console.WriteLine(failure ?? $"{name} is shown, until a file of the content changes.");
            WaitForValidChange();
        }
    }

    /// <summary>The last view stays in the window while the checker finds mistakes in the changed content.</summary>
    private void WaitForValidChange()
    {
        bool isPacked;
        do
        {
            RunFramesUntil(() => hasContentChanged);
            hasContentChanged = false;
            var packing = Background.Run(PackContent);
            RunFramesUntil(() => packing.IsCompleted);
            isPacked = packing.Result;
        } while (!isPacked);
    }

    private void RunFramesUntil(Func<bool> holds)
    {
        while (!holds())
        {
            player.Wait(0.01f);
            Thread.Sleep(5); // without a window, nothing else slows the loop down
        }
    }

    /// <returns>What went wrong, or null.</returns>
    private string? Try(Func<SceneObject> show, string view)
    {
        try
        {
            Inspect(view, show());
            return null;
        }
        catch (Exception exception) when (exception is not WindowClosedException)
        {
            return $"{view}: {Faults.Describe(exception)}";
        }
    }

    private void Inspect(string view, SceneObject shown)
    {
        player.Wait(SecondsBeforeShot);
        if (shots is not null)
            player.Capture(Path.Combine(shots, $"{view.TrimStart('_').Replace('/', '-')}.png"));
        ShapeCheck.RunOnTexts(shown);
    }
}
