using Tessaro.Core;

namespace Vantor;

public enum StorePlatform
{
    None = 0,
    Android = 1,
    iOS = 2,
    EditorWindows = 3,
    EditorOSX = 4,
}

/// <summary>A product's id in the store of one platform.</summary>
[DataProviderGenerator]
public sealed record PlatformProductId(
    [field: CSVDataProviderProperty, FlatBufferProviderProperty] StorePlatform platform,
    [field: CSVDataProviderProperty, FlatBufferProviderProperty] string productId
)
{
    private const string ApplicationId = "games.vantor.alley";

    /// <summary>The id under which the store sells it.</summary>
    public string platformSku => SkuOf(productId);

    public RuntimePlatform runtimePlatform =>
        platform switch
        {
            StorePlatform.Android => RuntimePlatform.Android,
            StorePlatform.iOS => RuntimePlatform.IOS,
            StorePlatform.EditorWindows => RuntimePlatform.WindowsEditor,
            StorePlatform.EditorOSX => RuntimePlatform.OSXEditor,
            _ => ApplicationUtilities.platform,
        };

    public static string SkuOf(string productId) => $"{ApplicationId}.{productId}";
}
