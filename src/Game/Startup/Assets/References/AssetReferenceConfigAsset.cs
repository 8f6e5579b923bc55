/*
 * Fixes AssetReference to DataAsset, so that callers need no type argument.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferenceConfigAsset(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<DataAsset>(path, bundleToCheck, guid);
