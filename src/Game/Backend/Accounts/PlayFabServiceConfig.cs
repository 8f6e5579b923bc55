using Tessaro.Engine;

namespace Vantor;

/// <summary>How the game uses the hosted backend.</summary>
[Authored]
public sealed class PlayFabServiceConfig : DataAsset
{
    [Authored]
    private int _maxLeaderboardResults = 100;

    [Authored]
    private int _maxUserNameLength = 25;

    [Authored]
    private string _titleNewsImagesLocation = "";

    /// <summary>The login of players who read the news without being signed in.</summary>
    [Authored]
    public string anonymousNewsUser { get; private set; } = "";

    public int maxLeaderboardResults => _maxLeaderboardResults;

    public int maxUserNameLength => _maxUserNameLength;

    /// <summary>Where the pictures of the news are.</summary>
    public string titleNewsImagesLocation => _titleNewsImagesLocation;
}
