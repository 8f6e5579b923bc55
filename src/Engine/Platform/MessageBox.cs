using System.Text;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Tells the player why there is no game to see: whoever starts it by its icon has no console.</summary>
public static unsafe class MessageBox
{
    /// <summary>In characters. Not every system breaks lines by itself.</summary>
    private const int LongestLine = 80;

    /// <summary>Returns when the player has read it, or at once without a screen.</summary>
    public static void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, BreakLines(message), null);

    private static string BreakLines(string text)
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
