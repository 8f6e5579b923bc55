using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player has opened, closed or pressed something. <see cref="UIEventTypes"/> has the names.</summary>
public sealed class UIEvent : TrackwellEvent
{
    public const string EVENT_NAME = "ui";
    public const int SOURCE_SIZE = 64;
    public const int SUBSOURCE_SIZE = 64;

    public UIEvent(string? eventType, string? source, string? subsource)
        : base(EVENT_NAME)
    {
        Add("name", eventType);
        Add("source", source, SOURCE_SIZE);
        Add("subsource", subsource, SUBSOURCE_SIZE);
    }

    public static void Send(string eventType, string? source, string? subsource) =>
        Trackwell.Instance.SendEvent(new UIEvent(eventType, source, subsource));
}
