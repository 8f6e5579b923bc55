namespace Vantor.ContentTools;

/// <summary>Hears about a problem of a row. Listeners can be chained; they are called in the order of joining.</summary>
public delegate void HandleCSVWarning(CSVTreeImportException csvTreeImportException);
