namespace Vantor;

/// <param name="Body">JSON text that the news dialog reads</param>
public sealed record HostedNewsItem(string Id, DateTime Time, string Title, string Body);
