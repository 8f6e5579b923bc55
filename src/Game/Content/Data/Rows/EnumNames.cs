namespace Vantor;

/// <summary>Carries members of one enumeration over to another by their names. A number without a name stays.</summary>
internal static class EnumNames<TFrom, TTo>
    where TFrom : struct, Enum
    where TTo : struct, Enum
{
    private static readonly Dictionary<int, TTo> Members = Enum.GetValues<TFrom>().ToDictionary(Number, Counterpart);

    public static TTo Convert(TFrom member) => Convert(Number(member));

    public static TTo Convert(int number) =>
        Members.TryGetValue(number, out var member) ? member : (TTo)Enum.ToObject(typeof(TTo), number);

    public static int Number(TFrom member) => System.Convert.ToInt32(member);

    private static TTo Counterpart(TFrom member) =>
        Enum.TryParse<TTo>(member.ToString(), out var counterpart)
            ? counterpart
            : throw new ArgumentException($"{typeof(TTo).Name} has no member {member}");
}
