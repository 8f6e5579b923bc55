namespace Vantor.Play;

/// <summary>Somebody closed the window in which a play or a view was shown.</summary>
internal sealed class WindowClosedException() : Exception("The window was closed.");
