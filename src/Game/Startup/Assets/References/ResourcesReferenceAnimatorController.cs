/*
 * Fixes ResourcesReference to AnimatorController and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferenceAnimatorController(string path = "") : ResourcesReference<AnimatorController>(path);
