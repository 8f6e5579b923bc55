using Tessaro.Core;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Game and server hold different states: one piece of the game's.</summary>
public sealed class VantorOutOfSyncErrorEvent : TrackwellEvent
{
    public VantorOutOfSyncErrorEvent(
        string? trace,
        string? type,
        string? subtype,
        string? reason,
        string? url,
        string? source,
        string? subsource
    )
        : base("devError")
    {
        Add("source", source, 64);
        Add("subsource", subsource, 64);
        Add("type", type, 64);
        Add("subtype", subtype, 64);
        Add("reason", reason, 1024);
        Add("url", url, 1024);
        Add("function", "");
        Add("trace", trace, 8192);
        Add("deviceModel", Device.Model, 64);
    }
}
