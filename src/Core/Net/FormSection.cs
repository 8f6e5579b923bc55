namespace Tessaro.Core;

/// <summary>One part of a form that carries files.</summary>
public sealed record FormSection(string name, byte[] data, string? fileName = null, string? contentType = null);
