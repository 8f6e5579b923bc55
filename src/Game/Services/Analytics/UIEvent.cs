using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player has seen or pressed something.</summary>
public sealed class UIEvent : TrackwellEvent
{
    public const string EVENT_NAME = "ui";
    public const int SOURCE_SIZE = 64;
    public const int SUBSOURCE_SIZE = 64;

    public UIEvent(string eventType, string? source, string? subsource)
        : base(EVENT_NAME)
    {
        Add("name", eventType, int.MaxValue);
        Add("source", source, SOURCE_SIZE);
        Add("subsource", subsource, SUBSOURCE_SIZE);
    }
}
