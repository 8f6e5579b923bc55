using System.Text;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Tells the player why there is no game to see.</summary>
public static unsafe class MessageBox
{
    /// <summary>In characters, under Linux. The other systems break lines by themselves.</summary>
    private const int LongestLine = 80;

    /// <summary>Returns when the player has read it, or at once without a screen.</summary>
    public static void ShowError(string title, string message) => Show(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message);

    /// <inheritdoc cref="ShowError"/>
    public static void ShowNotice(string title, string message) =>
        Show(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, message);

    private static void Show(SDL_MessageBoxFlags kind, string title, string message) =>
        SDL_ShowSimpleMessageBox(kind, title, OperatingSystem.IsLinux() ? BreakLines(message) : message, null);

    private static string BreakLines(string text) => string.Join('\n', text.Split('\n').Select(BreakLine));

    private static string BreakLine(string text)
    {
        var (broken, length) = (new StringBuilder(), 0);
        foreach (var word in text.Split(' '))
        {
            if (length > 0)
                broken.Append(length + word.Length < LongestLine ? ' ' : '\n');
            length = length + word.Length < LongestLine ? length + word.Length + 1 : word.Length;
            broken.Append(word);
        }

        return broken.ToString();
    }
}
