using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Sharing on a desktop: the screenshot goes into the data folder, and its text onto the clipboard.</summary>
public static class NativeSharingUtils
{
    public static event Action<string?>? OnShareComplete
    {
        add => State.ShareComplete += value;
        remove => State.ShareComplete -= value;
    }

    public static event Action<Texture>? OnScreenshotTaken
    {
        add => State.ScreenshotTaken += value;
        remove => State.ScreenshotTaken -= value;
    }

    public static string screenshotFileName => State.FileName;

    private static Sharing State => Stage.Current.Get<Sharing>();

    private static string Folder => Stage.Current.Get<DataFolders>().Persistent;

    public static void CopyToClipboard(string message)
    {
        if (message.Length > 0)
            Stage.Current.Get<Device>().Clipboard = message;
    }

    /// <summary>Deletes the screenshots that were saved under the old name.</summary>
    /// <exception cref="ArgumentException">The name is empty, which would match every picture, or it is a path.</exception>
    public static void SetScreenshotFileName(string fileName)
    {
        if (string.IsNullOrWhiteSpace(fileName) || fileName.IndexOfAny(['/', '\\', .. Path.GetInvalidFileNameChars()]) >= 0)
            throw new ArgumentException($"\"{fileName}\" is no name for a screenshot.", nameof(fileName));

        ClearSavedScreenshots();
        State.FileName = fileName;
    }

    public static void ClearSavedScreenshots()
    {
        State.Screenshot = null;
        foreach (var file in Directory.GetFiles(Folder, "*.png"))
        {
            if (Path.GetFileNameWithoutExtension(file).Contains(screenshotFileName, StringComparison.Ordinal))
                File.Delete(file);
        }
    }

    /// <summary>Ignored while another screenshot is being taken.</summary>
    public static void TakeScreenshot(Action? OnBeforeScreenshot, Action? OnAfterScreenshot)
    {
        if (State.IsTakingScreenshot)
            return;

        State.IsTakingScreenshot = true;
        _ = new Task(Capture(State, OnBeforeScreenshot, OnAfterScreenshot));
    }

    public static void OpenNativeShareDialog(string shareText)
    {
        if (State.Screenshot is not { } screenshot)
            return;

        screenshot.Save(Path.Combine(Folder, screenshotFileName + ".png"));
        CopyToClipboard(shareText);
        State.ShareComplete?.Invoke(null);
    }

    private static IEnumerator Capture(Sharing state, Action? onBefore, Action? onAfter)
    {
        Texture screenshot;
        try
        {
            ClearSavedScreenshots();
            onBefore?.Invoke();
            yield return EndOfFrame.Instance;
            state.Screenshot = screenshot = Stage.Current.Get<Screen>().Capture();
            onAfter?.Invoke();
            yield return EndOfFrame.Instance;
        }
        finally
        {
            state.IsTakingScreenshot = false;
        }

        state.ScreenshotTaken?.Invoke(screenshot);
    }

    private sealed class Sharing
    {
        public string FileName { get; set; } = "tzo_screenshot_nativeshare";

        public Texture? Screenshot { get; set; }

        public bool IsTakingScreenshot { get; set; }

        public Action<string?>? ShareComplete { get; set; }

        public Action<Texture>? ScreenshotTaken { get; set; }
    }
}
