using System.Collections;

namespace Vantor;

/// <summary>Gives some players other assets than the rest, to compare how they like them.</summary>
public interface IABTestService
{
    /// <summary>What comes in place of an asset, or null.</summary>
    T? LoadFromABTest<T>(string asset)
        where T : class;

    IEnumerator LoadFromABTestAsync<T>(string asset, Action<T?> onComplete)
        where T : class;

    /// <summary>Changes some values of a loaded asset.</summary>
    bool ApplyJSONDiff(object original, string assetLoadPath);
}
