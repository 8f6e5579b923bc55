namespace Vantor;

/// <summary>The gang before its television.</summary>
public sealed class VideoAdPromptDialogImageSection : GenericDialogSectionBase;
