namespace Vantor;

/// <summary>A row is of a kind that this version of the game doesn't know. It does without the row.</summary>
internal sealed class UnknownRowException(string message) : Exception(message);
