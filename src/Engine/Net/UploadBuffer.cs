namespace Tessaro.Engine;

/// <summary>The body of a request.</summary>
public sealed record UploadBuffer(byte[] Bytes, string ContentType = "application/octet-stream");
