namespace Tessaro.Services.Trackwell;

public sealed class ActionEvent : TrackwellEvent
{
    public ActionEvent(string? actionName, string? source)
        : base("action")
    {
        Add("name", actionName, 64);
        Add("source", source, 64);
    }
}
