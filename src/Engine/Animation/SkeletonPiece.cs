namespace Tessaro.Engine;

/// <summary>A picture that moves with a bone.</summary>
/// <param name="Area">Where it stands in the drawing, measured from the figure's place.</param>
/// <param name="Slot">The slot that shows it, while that has one of these pictures; -1 without.</param>
internal sealed record SkeletonPiece(Picture Picture, Rect Area, int Bone, int Slot, string[] SlotPictures);
