using Tessaro.Core;

namespace Vantor;

/// <summary>Game and server hold different states. The event carries one piece of the game's state.</summary>
public sealed class VantorOutOfSyncErrorEvent : VantorTrackwellEvent
{
    public const int SOURCE_SIZE = 64;
    public const int SUBSOURCE_SIZE = 64;
    public const int TYPE_SIZE = 64;
    public const int SUBTYPE_SIZE = 64;
    public const int REASON_SIZE = 1024;
    public const int URL_SIZE = 1024;
    public const int FUNCTION_NAME_SIZE = 64;
    public const int STACK_TRACE_SIZE = 8192;
    public const int DEVICE_MODEL_SIZE = 64;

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
        Add("source", source, SOURCE_SIZE);
        Add("subsource", subsource, SUBSOURCE_SIZE);
        Add("type", type, TYPE_SIZE);
        Add("subtype", subtype, SUBTYPE_SIZE);
        Add("reason", reason, REASON_SIZE);
        Add("url", url, URL_SIZE);
        Add("function", "", FUNCTION_NAME_SIZE);
        Add("trace", trace, STACK_TRACE_SIZE);
        Add("deviceModel", ThisDevice.Model, DEVICE_MODEL_SIZE);
    }
}
