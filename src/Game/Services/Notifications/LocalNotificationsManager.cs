namespace Vantor;

/// <summary>Reminds the player of the game while it is in the background.</summary>
public sealed class LocalNotificationsManager;
