namespace Vantor;

/// <summary>The gang, asleep in its takings.</summary>
public sealed class WelcomeBackDialogImageSection : GenericDialogSectionBase;
