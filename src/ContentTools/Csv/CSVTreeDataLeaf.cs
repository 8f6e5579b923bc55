using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>One cell. What it can't give as asked is reported, and the reading goes on with a plain default.</summary>
public sealed partial class CSVTreeDataLeaf(string? value) : CSVTreeDataNode, ICSVNullableObject
{
    /// <summary>The text as it stands in the sheet; null for an empty cell.</summary>
    public string? value { get; } = value;

    public bool IsNull() => value is null;

    public string? AsString() => value;

    public bool AsBool()
    {
        if (value is null)
            return Report("AsBool", "0 due to null", false);
        if (value is "1" || value.Equals("true", StringComparison.OrdinalIgnoreCase))
            return true;
        if (value is "0" || value.Equals("false", StringComparison.OrdinalIgnoreCase))
            return false;

        return Report("AsBool", "set to false due formatting issue", false);
    }

    public int AsInt()
    {
        if (value is null)
            return 0; // most amounts of a sheet are left empty when they are 0
        try
        {
            return int.Parse(value, NumberStyles.Integer, CultureInfo.InvariantCulture);
        }
        catch (FormatException error)
        {
            Warn($"AsInt() Set csv value {this} : {value} to 0 due to FormatException: ", error);
            return 0;
        }
        catch (OverflowException error)
        {
            throw OutOfRange(error);
        }
    }

    public long AsLong() => Parse("AsLong", text => long.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture));

    public float AsFloat() =>
        Parse("AsFloat", text => Finite(float.Parse(CheckGroups(text), Real, CultureInfo.InvariantCulture)));

    public double AsDouble() =>
        Parse("AsDouble", text => Finite(double.Parse(CheckGroups(text), Real, CultureInfo.InvariantCulture)));

    public T AsEnum<T>()
        where T : struct, Enum
    {
        if (value is null)
            throw new CSVTreeImportException(
                $"AsEnum() couldn't parse {this} :  is empty string, expected values for {typeof(T).Name} are {Values<T>()}",
                LogLevel.Exception
            );
        try
        {
            var member = Enum.Parse<T>(value, ignoreCase: true);
            var isOne = Enum.IsDefined(member) && !value.Contains(','); // a list of names would be read as their sum
            return isOne ? member : throw new ArgumentException($"{value} is no member of {typeof(T).Name}");
        }
        catch (Exception error) when (error is ArgumentException or OverflowException)
        {
            throw new CSVTreeImportException(
                $"AsEnum() couldn't parse {this} : {value} as enum {typeof(T).Name} expected {Values<T>()}",
                LogLevel.Exception,
                error
            );
        }
    }

    public string? FirstLetterToUpper(string? str) => str is null or "" ? str : char.ToUpperInvariant(str[0]) + str[1..];

    public override string ToString() => $"[{name}:{string.Join('/', path)}={value}]";

    private const NumberStyles Real = NumberStyles.Float | NumberStyles.AllowThousands;

    private static string Values<T>() => EnumUtil.PrettyPrintValues(typeof(T));

    private T Parse<T>(string reader, Func<string, T> parse)
        where T : struct
    {
        if (value is null)
            return Report(reader, "0 due to null", default(T));
        try
        {
            return parse(value);
        }
        catch (FormatException error)
        {
            return Report(reader, "0 due to formatting issue ", default(T), error);
        }
        catch (OverflowException error)
        {
            throw OutOfRange(error);
        }
    }

    private OverflowException OutOfRange(OverflowException error) => new($"{this} {error.Message}", error);

    /// <summary>The platform skips every comma, and would read the "1,5" of a European sheet as 15.</summary>
    private static string CheckGroups(string number) =>
        !number.Contains(',') || GroupsOfThree().IsMatch(number)
            ? number
            : throw new FormatException("A comma stands only between groups of three digits.");

    [GeneratedRegex(@"^\s*[+-]?[1-9]\d{0,2}(,\d{3})+([.eE][^,]*)?\s*$")]
    private static partial Regex GroupsOfThree();

    /// <summary>The platform reads a number beyond the range as infinity, which would poison every sum of the game.</summary>
    private static T Finite<T>(T number)
        where T : struct, IFloatingPoint<T> =>
        T.IsFinite(number) ? number : throw new OverflowException($"The number is out of the range of {typeof(T).Name}.");

    private T Report<T>(string reader, string problem, T result, Exception? inner = null)
    {
        Warn($"{this}{reader}() value {value} {problem}", inner);
        return result;
    }

    private void Warn(string text, Exception? inner) =>
        LogImportException(
            inner is null
                ? new CSVTreeImportException(text, LogLevel.Warning)
                : new CSVTreeImportException(text, LogLevel.Warning, inner)
        );
}

public static class EnumUtil
{
    /// <summary>Every value with its name, as in "0=Additive,1=Multiplicative".</summary>
    public static string PrettyPrintValues(Type type) =>
        string.Join(
            ',',
            Enum.GetNames(type)
                .Select(name => (Name: name, Value: Convert.ToInt64(Enum.Parse(type, name), CultureInfo.InvariantCulture)))
                .OrderBy(member => member.Value)
                .Select(member => $"{member.Value}={member.Name}")
        );
}
