/*
 * Fixes ResourcesReference to Clip and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferenceAnimationClip(string path = "") : ResourcesReference<Clip>(path);
