namespace Tessaro.Services.Trackwell;

public sealed class AchievmentEvent : TrackwellEvent
{
    public AchievmentEvent(string? achievmentName, int points)
        : base("achievement")
    {
        Add("name", achievmentName, 64);
        Add("points", points);
    }
}
