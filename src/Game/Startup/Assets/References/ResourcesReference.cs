/*
 * Fills the cached asset from the stage's Resources without waiting a frame; the asynchronous way
 * runs the same Load.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An asset that comes with the program itself.</summary>
public abstract class ResourcesReference<T>(string path, string guid = "") : WeakReference<T>(path, guid)
    where T : class
{
    public override void Load() => _cachedAsset ??= Stage.Current.Get<Resources>().Load<T>(path);

    protected override IEnumerator FindAsync()
    {
        Load();
        // Makes this an iterator, so Load runs only when it is driven.
        yield break;
    }
}
