namespace Vantor.ContentTools;

/// <summary>A cell that names another record.</summary>
public sealed record SheetReference(string File, int Line, string Column, string Id);
