namespace Vantor.ContentTools;

/// <summary>A sheet with pieces of pictures, whole and at half its size.</summary>
public sealed record Atlas(int Width, int Height, byte[] Png, byte[] HalfPng);
