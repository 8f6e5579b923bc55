namespace Tessaro.Engine;

/// <summary>
/// What the game asks of the machine around it: <c>stage.Get&lt;Device&gt;()</c>. This one only remembers, as tests
/// need it; the window's own does it.
/// </summary>
public class Device
{
    private readonly List<string> openedPages = [];
    private readonly List<Notification> shownNotifications = [];

    /// <summary>There is nothing on the device that opens this page.</summary>
    public event Action<Uri>? PageRefused;

    /// <summary>The addresses that were opened, in order.</summary>
    public IReadOnlyList<string> OpenedPages => openedPages;

    public IReadOnlyList<Notification> ShownNotifications => shownNotifications;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>The language of the player's system: "en", or with its country "en-GB".</summary>
    public virtual string Language { get; set; } = "en";

    /// <summary>Opens a web page, or a letter for "mailto:". Addresses come from servers, so nothing else is opened.</summary>
    public void OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Warning($"\"{address}\" is no web page and isn't opened.");
            return;
        }

        openedPages.Add(address);
        Show(page);
    }

    /// <returns>Whether the game may show notifications.</returns>
    public virtual bool RequestNotificationPermission() => true;

    /// <returns>False if the desktop has no notifications.</returns>
    public virtual bool Notify(Notification notification)
    {
        shownNotifications.Add(notification);
        return true;
    }

    protected virtual void Show(Uri page) { }

    protected void Refuse(Uri page) => PageRefused?.Invoke(page);
}
