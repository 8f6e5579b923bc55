/*
 * Fixes ResourcesReference to SoundClip and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferenceAudioClip(string path = "") : ResourcesReference<SoundClip>(path);
