/*
 * Gives the generic asset reference a concrete type for FtueSequence assets.
 */
namespace Vantor;

public sealed class AssetReferenceFtueSequence(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<FtueSequence>(path, bundleToCheck, guid);
