namespace Vantor;

public static class FlatBufferUtilities
{
    /// <summary>
    /// Content files have enumerations of their own, with the game's names but not always its numbers: the name carries
    /// over, and a number without a name stays.
    /// </summary>
    /// <exception cref="ArgumentException">The other enumeration has no such name.</exception>
    public static T ConvertEnum<T>(Enum value)
        where T : struct, Enum => Enum.Parse<T>(value.ToString());
}
