using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The player's own desktop: his browser and his clipboard.</summary>
public sealed class DesktopDevice : Device
{
    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set
        {
            if (!SDL_SetClipboardText(value)) Log.Warning($"The text can't be copied: {SDL_GetError()}");
        }
    }

    protected override void Show(Uri page)
    {
        if (!SDL_OpenURL(page.AbsoluteUri)) Log.Warning($"{page} can't be opened: {SDL_GetError()}");
    }
}
