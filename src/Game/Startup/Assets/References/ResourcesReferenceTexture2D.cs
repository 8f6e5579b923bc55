/*
 * Fixes ResourcesReference to Texture and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferenceTexture2D(string path = "") : ResourcesReference<Texture>(path);
