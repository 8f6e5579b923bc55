using System.Diagnostics.CodeAnalysis;

namespace Tessaro.Core;

public static class ArrayExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this T[]? array) => array is null or [];
}
