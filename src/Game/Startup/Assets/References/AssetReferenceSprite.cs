/*
 * Fixes AssetReference to Picture, so that callers need no type argument.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferenceSprite(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<Picture>(path, bundleToCheck, guid);
