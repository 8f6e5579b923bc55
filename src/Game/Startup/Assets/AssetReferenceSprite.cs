/*
 * Ties AssetReference to Picture; the default empty path means no asset is assigned.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferenceSprite(string path = "") : AssetReference<Picture>(path);
