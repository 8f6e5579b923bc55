using Tessaro.Engine;

namespace Vantor;

/// <summary>The game's page in each app store: a page of the server by its name, or a web address.</summary>
[Authored]
public sealed class StoreUrlConfig : DataAsset
{
    public string appStore = "";
    public string playStore = "";

    public string PlatformSpecificUrl => playStore;
}
