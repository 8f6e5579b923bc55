namespace Vantor;

/// <summary>A step that names others by their places in the sequence.</summary>
public interface IFtueIndexReference;
