namespace Vantor.Play;

/// <summary>The game didn't do what the play expects, or logged an error.</summary>
public sealed class PlayFailedException(string message) : Exception(message);
