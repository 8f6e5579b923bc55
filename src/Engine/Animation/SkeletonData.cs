namespace Tessaro.Engine;

/// <summary>What all figures made from one element share.</summary>
internal sealed class SkeletonData
{
    /// <summary>Parents stand before their children.</summary>
    public required Bone[] Bones { get; init; }

    public required Slot[] Slots { get; init; }

    /// <summary>Bones that aren't seen while a slot shows a certain picture.</summary>
    public required (int Slot, string Picture, int Bone)[] HiddenBones { get; init; }

    /// <summary>In drawing order, for each skin; the first is the usual one.</summary>
    public required IReadOnlyDictionary<string, SkeletonPiece[]> Skins { get; init; }

    public required IReadOnlyList<Clip> Clips { get; init; }

    public required Clip? Plays { get; init; }
}
