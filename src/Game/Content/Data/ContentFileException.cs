namespace Vantor;

/// <summary>A content file can't be read, or a record doesn't fit into one.</summary>
public sealed class ContentFileException(string message) : Exception(message);
