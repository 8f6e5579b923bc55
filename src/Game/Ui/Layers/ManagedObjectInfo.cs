namespace Vantor;

/// <summary>A layerable and the orders that it takes on its layer.</summary>
public readonly record struct ManagedObjectInfo(
    string name,
    int totalCanvases,
    int totalRenderers,
    int minOrderUsed,
    int maxOrderUsed
);
