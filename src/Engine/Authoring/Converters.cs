using System.Globalization;
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>How a word in a file becomes a value, for each type that a field can have.</summary>
public sealed class Converters
{
    private readonly Dictionary<Type, Func<string, Conversion, object?>> converters = [];

    /// <summary>Types whose values nobody can change, so that all may share one.</summary>
    private readonly HashSet<Type> shared = [];

    public Converters()
    {
        AddShared(text => text);
        AddShared(text => Number<int>(text, "a whole number"));
        AddShared(text => Number<long>(text, "a whole number"));
        AddShared(text => Number<short>(text, "a whole number"));
        AddShared(text => Number<byte>(text, "a whole number from 0 to 255"));
        AddShared(text => Number<float>(text, "a number"));
        AddShared(text => Number<double>(text, "a number"));
        AddShared(KeyReader.Flag);
        AddShared(LayoutReader.Vector);
        AddShared(text => new Vector3(Numbers(text, 3)));
        AddShared(text => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Numbers(text, 1)[0] * (MathF.PI / 180))); // as "turn" is written
        AddShared(Curve.Parse);
        Add((text, place) => place.Colour(text));
        Add((text, place) => place.Class(text));
        shared.Add(typeof(Colour));
        shared.Add(typeof(Type));
    }

    /// <param name="convert">
    /// Called for each object made. It throws a <see cref="FormatException"/> whose message says what to write instead.
    /// </param>
    public void Add<T>(Func<string, Conversion, T> convert) => converters[typeof(T)] = (text, place) => convert(text, place);

    public void Add<T>(Func<string, T> convert) => Add((text, _) => convert(text));

    internal bool Knows(Type type) => converters.ContainsKey(type);

    internal AuthoredValue Convert(Type type, string text, Conversion place)
    {
        var convert = converters[type];
        var value = convert(text, place); // also shows now whether it can be read at all
        return shared.Contains(type) ? new ConstantValue(value) : new FreshValue(() => convert(text, place));
    }

    internal static float[] Numbers(string text, int count)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != count)
            throw new FormatException($"Write {count} numbers with a space between them.");

        return [.. words.Select(word => Number<float>(word, "a number"))];
    }

    private static T Number<T>(string text, string expected)
        where T : INumber<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new FormatException($"Write {expected}.");

    private void AddShared<T>(Func<string, T> convert)
    {
        Add(convert);
        shared.Add(typeof(T));
    }
}
