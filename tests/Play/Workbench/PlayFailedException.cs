namespace Vantor.Play;

/// <summary>The game didn't do what the play expects, or reported an error.</summary>
public sealed class PlayFailedException(string message) : Exception(message);
