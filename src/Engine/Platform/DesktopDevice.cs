using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The player's own desktop, with its language, browser, clipboard and notifications.</summary>
public sealed unsafe partial class DesktopDevice : Device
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

    public override bool RequestNotificationPermission() => SDL_RequestNotificationPermission();

    public override bool Notify(Notification notification)
    {
        if (SDL_ShowNotification(notification.Title, notification.Text, null, null, 0) != 0)
            return true;

        Log.Info($"The desktop shows no notification: {SDL_GetError()}");
        return false;
    }

    protected override void Show(Uri page)
    {
        if (SDL_OpenURL(page.AbsoluteUri))
            return;

        Log.Warning($"{page} can't be opened: {SDL_GetError()}");
        Refuse(page);
    }

    // The library has these two functions, but its binding doesn't declare them.
    [LibraryImport("SDL3")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RequestNotificationPermission();

    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(
        string title,
        string message,
        SDL_Surface* image,
        void* actions,
        int actionCount
    );

    private static string? FindLanguage()
    {
        using var preferred = SDL_GetPreferredLocales();
        if (preferred is not { Count: > 0 })
            return null;

        var country = Marshal.PtrToStringUTF8((nint)preferred[0].country);
        return Marshal.PtrToStringUTF8((nint)preferred[0].language) + (country is null ? "" : $"-{country}");
    }
}
