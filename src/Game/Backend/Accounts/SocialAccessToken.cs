namespace Vantor;

/// <summary>Proves to others who the player is at the social network. Never logged.</summary>
public sealed record SocialAccessToken(string UserId, string Token, IReadOnlyCollection<string> Permissions)
{
    public override string ToString() => $"token of {UserId}";
}
