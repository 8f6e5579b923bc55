/*
 * Fixes AssetReference to SoundClip, so that callers need no type argument.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class AssetReferenceAudioClip(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<SoundClip>(path, bundleToCheck, guid);
