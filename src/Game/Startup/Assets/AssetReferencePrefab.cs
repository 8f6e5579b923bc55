/*
 * Ties AssetReference to ObjectTemplate; the default empty path means no asset is assigned.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferencePrefab(string path = "") : AssetReference<ObjectTemplate>(path);
