namespace Tessaro.Engine;

/// <summary>An icon among the words; the area is measured from the text's upper edge, y up.</summary>
internal readonly record struct PlacedIcon(Picture Picture, Rect Area, bool IsTinted);
