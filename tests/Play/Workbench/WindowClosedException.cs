namespace Vantor.Play;

/// <summary>The window in which a play or a view was shown has been closed.</summary>
internal sealed class WindowClosedException() : Exception("The window was closed.");
