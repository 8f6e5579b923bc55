namespace Tessaro.Services.Trackwell;

public sealed class ABTestEvent : TrackwellEvent
{
    public ABTestEvent(string? testName, string? groupName)
        : base("abTest")
    {
        Add("testName", testName, 64);
        Add("groupName", groupName, 64);
    }
}
