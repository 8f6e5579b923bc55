/*
 * Fixes ResourcesReference to ObjectTemplate and passes on no guid.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ResourcesReferencePrefab(string path = "") : ResourcesReference<ObjectTemplate>(path);
