namespace Vantor;

/// <summary>Where each of the game's services is, when one server offers them all.</summary>
public sealed class ServiceAddresses(string server)
{
    /// <summary>Game server and asset host. Ends in "/".</summary>
    public string Server { get; } = server.TrimEnd('/') + "/";

    public string Analytics => Server + "api/events/";

    /// <summary>Addresses to test the connection with.</summary>
    public string[] Probes => [Server + "probe/1", Server + "probe/2", Server + "probe/3"];
}
