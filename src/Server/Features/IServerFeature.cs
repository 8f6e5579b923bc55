namespace Vantor.Server;

/// <summary>
/// What one feature of the game needs of the server. Every class that implements this is found and made when a server
/// starts, so it needs a constructor without parameters and is listed nowhere.
/// </summary>
internal interface IServerFeature
{
    void Register(FeatureRegistry server);
}
