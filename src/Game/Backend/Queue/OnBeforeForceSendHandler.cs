namespace Vantor;

/// <summary>Told whether a forced send has anything to send.</summary>
public delegate void OnBeforeForceSendHandler(bool sends);
