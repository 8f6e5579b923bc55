namespace Tessaro.Engine;

/// <summary>A picture that moves with a bone.</summary>
/// <param name="Frame">Where the whole drawing stands, measured from the figure's place.</param>
/// <param name="Slot">The slot that shows it, while that has one of these pictures; -1 without.</param>
internal sealed record SkeletonPiece(Picture Picture, Rect Frame, int Bone, int Slot, string[] SlotPictures)
{
    public Rect Area { get; } = Picture.Area with { X = Frame.X + Picture.Area.X, Y = Frame.Y + Picture.Area.Y };
}
