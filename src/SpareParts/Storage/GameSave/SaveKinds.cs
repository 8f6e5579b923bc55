using System.Globalization;

namespace Tessaro.Services.GameSave;

internal static class SaveKinds
{
    public static readonly SaveKind<int> Int = new(
        "INT",
        value => value.ToString(CultureInfo.InvariantCulture),
        reader => reader.ReadInt32(),
        (writer, value) => writer.Write(value)
    );

    public static readonly SaveKind<float> Float = new(
        "FLOAT",
        value => value.ToString("G7", CultureInfo.InvariantCulture),
        reader => reader.ReadSingle(),
        (writer, value) => writer.Write(value)
    );

    public static readonly SaveKind<double> Double = new(
        "DOUBLE",
        value => value.ToString("G15", CultureInfo.InvariantCulture),
        reader => reader.ReadDouble(),
        (writer, value) => writer.Write(value)
    );

    public static readonly SaveKind<long> Long = new(
        "LONG",
        value => value.ToString(CultureInfo.InvariantCulture),
        reader => reader.ReadInt64(),
        (writer, value) => writer.Write(value)
    );

    public static readonly SaveKind<string> String = new(
        "STRING",
        value => value,
        reader => reader.ReadString(),
        (writer, value) => writer.Write(value)
    );

    public static readonly SaveKind<bool> Bool = new(
        "BOOL",
        value => value.ToString(),
        reader => reader.ReadBoolean(),
        (writer, value) => writer.Write(value)
    );

    /// <summary>In the order of their sections.</summary>
    public static readonly ISaveKind[] All = [Int, Float, Double, Long, String, Bool];
}
