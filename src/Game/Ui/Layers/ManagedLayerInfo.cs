/*
 * Carries a layer's name, id and object count as a value.
 */
namespace Vantor;

public readonly record struct ManagedLayerInfo(string name, int id, int totalObjects);
