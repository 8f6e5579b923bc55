namespace Tessaro.Engine;

/// <param name="Due">By the device's clock, which goes on while the computer sleeps.</param>
public sealed record Notification(string Id, string Title, string Text, DateTime Due);
