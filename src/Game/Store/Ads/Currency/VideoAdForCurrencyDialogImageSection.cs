namespace Vantor;

/// <summary>The television that lays eggs.</summary>
public sealed class VideoAdForCurrencyDialogImageSection : GenericDialogSectionBase;
