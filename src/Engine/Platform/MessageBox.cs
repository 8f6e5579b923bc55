using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Tells the player why there is no game to see: whoever starts it by its icon has no console.</summary>
public static unsafe class MessageBox
{
    /// <summary>Returns when the player has read it, or at once without a screen.</summary>
    public static void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
}
