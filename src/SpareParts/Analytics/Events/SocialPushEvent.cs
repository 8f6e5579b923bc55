namespace Tessaro.Services.Trackwell;

public sealed class SocialPushEvent : TrackwellEvent
{
    public SocialPushEvent(SocialPushType type, string? source, string? subSource)
        : base("socialPush")
    {
        Add("type", GetSocialPushTypeAsString(type), 64);
        Add("source", source, 64);
        Add("subsource", subSource, 64);
    }

    public enum SocialPushType
    {
        FacebookFeed = 0,
        FacebookOpenGraph = 1,
        FaceBookViral = 2,
        Twitter = 3,
        Email = 4,
    }

    public static string GetSocialPushTypeAsString(SocialPushType type) =>
        type switch
        {
            SocialPushType.FacebookFeed => "feed",
            SocialPushType.FacebookOpenGraph => "opengraph",
            SocialPushType.FaceBookViral => "fb-viral",
            SocialPushType.Twitter => "twitter",
            SocialPushType.Email => "email",
            _ => "",
        };
}
