/*
 * Fixes AssetReference to ObjectTemplate, so that callers need no type argument.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferencePrefab(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<ObjectTemplate>(path, bundleToCheck, guid);
