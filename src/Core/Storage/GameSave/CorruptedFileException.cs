namespace Vantor;

/// <summary>A saved file doesn't end as it should.</summary>
public sealed class CorruptedFileException : Exception;
