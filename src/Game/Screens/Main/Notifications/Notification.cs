namespace Vantor;

/// <summary>A bubble in a stack. The priority has no effect on its place.</summary>
public readonly record struct Notification(int Priority, HomeNotificationViewBase View);
