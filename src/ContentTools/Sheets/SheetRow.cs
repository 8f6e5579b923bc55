namespace Vantor.ContentTools;

/// <summary>A record with the place that it was read from.</summary>
public sealed record SheetRow(string File, int Line, IStaticData Record);
