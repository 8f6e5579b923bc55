using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>A duration that plain records can store, in whole seconds.</summary>
public struct SerializableTimeSpan
    : ISerializationHooks,
        IComparable,
        IComparable<SerializableTimeSpan>,
        IComparable<TimeSpan>,
        IEquatable<SerializableTimeSpan>,
        IEquatable<TimeSpan>
{
    public static readonly SerializableTimeSpan zero = new(TimeSpan.Zero);
    public static readonly SerializableTimeSpan minValue = new(TimeSpan.MinValue);
    public static readonly SerializableTimeSpan maxValue = new(TimeSpan.MaxValue);

    [JsonInclude]
    private int _seconds;

    [JsonInclude]
    private int _minutes;

    [JsonInclude]
    private int _hours;

    [JsonInclude]
    private int _days;
    private TimeSpan timeSpan;

    public SerializableTimeSpan(TimeSpan timeSpan)
    {
        _seconds = timeSpan.Seconds;
        _minutes = timeSpan.Minutes;
        _hours = timeSpan.Hours;
        _days = timeSpan.Days;
        this.timeSpan = Stored;
    }

    public readonly int milliseconds => timeSpan.Milliseconds;

    public readonly int seconds => timeSpan.Seconds;

    public readonly int minutes => timeSpan.Minutes;

    public readonly int hours => timeSpan.Hours;

    public readonly int days => timeSpan.Days;

    public readonly double totalMilliseconds => timeSpan.TotalMilliseconds;

    public readonly double totalSeconds => timeSpan.TotalSeconds;

    public readonly double totalMinutes => timeSpan.TotalMinutes;

    public readonly double totalHours => timeSpan.TotalHours;

    public readonly double totalDays => timeSpan.TotalDays;

    public readonly long ticks => timeSpan.Ticks;

    private readonly TimeSpan Stored => new(_days, _hours, _minutes, _seconds);

    public static implicit operator TimeSpan(SerializableTimeSpan value) => value.Stored;

    public static implicit operator SerializableTimeSpan(TimeSpan value) => new(value);

    public static TimeSpan operator +(SerializableTimeSpan value) => value.Stored;

    public static TimeSpan operator -(SerializableTimeSpan value) => -value.timeSpan;

    public static TimeSpan operator +(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left + (TimeSpan)right;

    public static TimeSpan operator +(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left + right;

    public static TimeSpan operator +(TimeSpan left, SerializableTimeSpan right) => left + (TimeSpan)right;

    public static TimeSpan operator -(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left - (TimeSpan)right;

    public static TimeSpan operator -(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left - right;

    public static TimeSpan operator -(TimeSpan left, SerializableTimeSpan right) => left - (TimeSpan)right;

    public static bool operator ==(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left == (TimeSpan)right;

    public static bool operator ==(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left == right;

    public static bool operator ==(TimeSpan left, SerializableTimeSpan right) => left == (TimeSpan)right;

    public static bool operator !=(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left != (TimeSpan)right;

    public static bool operator !=(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left != right;

    public static bool operator !=(TimeSpan left, SerializableTimeSpan right) => left != (TimeSpan)right;

    public static bool operator <(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left < (TimeSpan)right;

    public static bool operator <(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left < right;

    public static bool operator <(TimeSpan left, SerializableTimeSpan right) => left < (TimeSpan)right;

    public static bool operator >(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left > (TimeSpan)right;

    public static bool operator >(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left > right;

    public static bool operator >(TimeSpan left, SerializableTimeSpan right) => left > (TimeSpan)right;

    public static bool operator <=(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left <= (TimeSpan)right;

    public static bool operator <=(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left <= right;

    public static bool operator <=(TimeSpan left, SerializableTimeSpan right) => left <= (TimeSpan)right;

    public static bool operator >=(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left >= (TimeSpan)right;

    public static bool operator >=(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left >= right;

    public static bool operator >=(TimeSpan left, SerializableTimeSpan right) => left >= (TimeSpan)right;

    public readonly TimeSpan Add(TimeSpan value) => timeSpan.Add(value);

    public readonly TimeSpan Subtract(TimeSpan value) => timeSpan.Subtract(value);

    public readonly TimeSpan Duration() => timeSpan.Duration();

    public readonly TimeSpan Negate() => timeSpan.Negate();

    public readonly int CompareTo(object? obj) => timeSpan.CompareTo(obj is SerializableTimeSpan other ? other.timeSpan : obj);

    public readonly int CompareTo(SerializableTimeSpan other) => timeSpan.CompareTo(other.timeSpan);

    public readonly int CompareTo(TimeSpan other) => timeSpan.CompareTo(other);

    public readonly bool Equals(SerializableTimeSpan other) => timeSpan.Equals(other.timeSpan);

    public readonly bool Equals(TimeSpan other) => timeSpan.Equals(other);

    public override readonly bool Equals(object? obj) =>
        timeSpan.Equals(obj is SerializableTimeSpan other ? other.timeSpan : obj);

    public override readonly int GetHashCode() => timeSpan.GetHashCode();

    public override readonly string ToString() => timeSpan.ToString();

    public void OnAfterDeserialize() => timeSpan = Stored;
}
