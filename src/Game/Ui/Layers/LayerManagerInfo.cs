/*
 * Holds counts copied from LayerManager, which don't follow its later changes.
 */
namespace Vantor;

public readonly record struct LayerManagerInfo(int totalLayers, int totalObjects);
