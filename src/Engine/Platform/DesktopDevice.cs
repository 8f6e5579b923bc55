using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The player's own desktop: his language, his browser and his clipboard.</summary>
public sealed unsafe class DesktopDevice : Device
{
    public override string Language { get; set; } = FindLanguage() ?? "en";

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set
        {
            if (!SDL_SetClipboardText(value))
                Log.Warning($"The text can't be copied: {SDL_GetError()}");
        }
    }

    protected override void Show(Uri page)
    {
        if (!SDL_OpenURL(page.AbsoluteUri))
            Log.Warning($"{page} can't be opened: {SDL_GetError()}");
    }

    private static string? FindLanguage()
    {
        using var preferred = SDL_GetPreferredLocales();
        return preferred is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)preferred[0].language) : null;
    }
}
