namespace Tessaro.Core;

public static class IEnumerableExtensions
{
    public static IEnumerable<T> ToEnumerable<T>(this T item) => [item];

    /// <summary>The name and the entries, for a log.</summary>
    public static string LogString<T>(this IEnumerable<T>? source, string sourceName) =>
        Describe(source?.Select(static item => item?.ToString() ?? "null"), sourceName);

    public static string LogString<K, V>(this IDictionary<K, V>? source, string sourceName) =>
        Describe(source?.Select(static entry => $"({entry.Key}, {entry.Value?.ToString() ?? "null"})"), sourceName);

    /// <summary>Does nothing, so that calls can stay in the code. <c>LogString</c> makes the text.</summary>
    public static void Log<T>(this IEnumerable<T>? source, string sourceName) { }

    /// <inheritdoc cref="Log{T}"/>
    public static void Log<K, V>(this IDictionary<K, V>? source, string sourceName) { }

    private static string Describe(IEnumerable<string>? items, string sourceName) =>
        items is null ? $"{sourceName} is null" : $"{sourceName} {{ {string.Join(", ", items)} }}";
}
