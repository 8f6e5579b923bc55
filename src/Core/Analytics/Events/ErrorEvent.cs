/*
 * Describes an error as an "error" event. Both public constructors map their arguments onto the
 * private one, which adds the fields and shortens each to its limit.
 */
using Tessaro.Core;

namespace Tessaro.Services.Trackwell;

public sealed class ErrorEvent : TrackwellEvent
{
    /// <summary>
    /// The exception's message goes into "type" and the type argument into "subtype". A null
    /// exception leaves "type", "function" and "trace" empty.
    /// </summary>
    public ErrorEvent(Exception? exception, string? type, string? reason, string? url, string? source, string? subSource)
        : this(exception?.Message, type, reason, url, exception?.Source, exception?.StackTrace, source, subSource) { }

    /// <summary>
    /// For errors known only by their text, such as logged ones: "type" and "subtype" are equal,
    /// and "function" is empty.
    /// </summary>
    public ErrorEvent(string? stackTrace, string? type, string? reason, string? url, string? source, string? subSource)
        : this(type, type, reason, url, "", stackTrace, source, subSource) { }

    private ErrorEvent(
        string? type,
        string? subtype,
        string? reason,
        string? url,
        string? function,
        string? trace,
        string? source,
        string? subSource
    )
        : base("error")
    {
        Add("source", source, 64);
        Add("subsource", subSource, 64);
        Add("type", type, 64);
        Add("subtype", subtype, 64);
        Add("reason", reason, 1024);
        Add("url", url, 1024);
        Add("function", function, 64);
        Add("trace", trace, 8192);
        Add("deviceModel", ThisDevice.Model, 64);
    }
}
