namespace Vantor.Server;

/// <summary>How the game's online services are set up.</summary>
public sealed record ServerSettings
{
    /// <summary>Port 0 takes any free one.</summary>
    public string Url { get; init; } = "http://127.0.0.1:0";

    /// <summary>The built content: content files, asset bundles, and what the server tells of them.</summary>
    public string Content { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The file that keeps the players; without one they are forgotten when the server ends.</summary>
    public string? Players { get; init; }

    /// <summary>The file with the secrets of the games that play here; without one those that come with the program.</summary>
    public string? Secrets { get; init; }

    /// <summary>For a game's own server: the id of its one device, which gets the kept game also if it has lost its old id.</summary>
    public string? Owner { get; init; }

    /// <summary>The address of a proxy that adds its visitors to X-Forwarded-For. Nobody else is believed.</summary>
    public string? Proxy { get; init; }

    /// <summary>How often a shared server copies its players while it runs.</summary>
    public TimeSpan CopyInterval { get; init; } = TimeSpan.FromDays(1);

    /// <summary>Whether games may cheat, for those who work on them.</summary>
    public bool Debug { get; init; }

    /// <summary>Whether players get pocket money, and can spend it. Otherwise nothing is sold that costs any.</summary>
    public bool PracticeStore { get; init; } = true;

    /// <summary>Bytes. Only a game that was without its server for long brings more than a small part of it, and all at once.</summary>
    public long LargestCall { get; init; } = 16 << 20;
}
