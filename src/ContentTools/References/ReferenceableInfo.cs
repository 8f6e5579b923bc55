namespace Vantor.ContentTools;

/// <summary>A kind of record that can be referred to, and the class that says so.</summary>
public readonly record struct ReferenceableInfo(Type entityType, Type assetType);
