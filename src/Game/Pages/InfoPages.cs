using Tessaro.Engine;

namespace Vantor;

/// <summary>Opens the pages of <c>content/pages</c> in the browser: <c>stage.Get&lt;InfoPages&gt;().Open("terms")</c>.</summary>
public sealed class InfoPages
{
    /// <summary>Says what to do with a game that doesn't fit its server.</summary>
    public const string Update = "update";

    private string? waitingPage;

    /// <summary>Ends in "/". Null while the game's own server still starts.</summary>
    public string? Server { get; private set; }

    /// <summary>Names the server that has the pages.</summary>
    public void Connect(ServiceAddresses addresses)
    {
        Server = addresses.Server;
        if (waitingPage is { } page)
            Open(page);
    }

    /// <summary>For an address from outside. One that is relative lies on our server.</summary>
    /// <returns>Null for anything but a web address.</returns>
    public Uri? Resolve(string address) =>
        address.Length > 0
        && Server is not null
        && Uri.TryCreate(new Uri(Server), address, out var whole)
        && whole.Scheme is "http" or "https"
            ? whole
            : null;

    /// <summary>A page that is asked for while the game's own server still starts opens as soon as that is up.</summary>
    /// <param name="page">The file's name without its ending, or a whole address.</param>
    public void Open(string page)
    {
        var isAddress = page.Contains(':', StringComparison.Ordinal);
        waitingPage = isAddress || Server is not null ? null : page;
        if (waitingPage is null)
            Stage.Current.Get<Device>().OpenPage(isAddress ? page : $"{Server}pages/{page}");
    }
}
