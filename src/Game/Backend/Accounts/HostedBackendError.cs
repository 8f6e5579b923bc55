namespace Vantor;

public sealed record HostedBackendError(string Code, string Message);
