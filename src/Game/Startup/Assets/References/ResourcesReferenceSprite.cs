/*
 * Fixes ResourcesReference to Picture and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferenceSprite(string path = "") : ResourcesReference<Picture>(path);
