namespace Vantor;

/// <param name="Message">Null when the event carries none.</param>
public sealed record PushMessageEvent(string? Message);
