using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>A date and time that plain records can store. It comes back without its time zone.</summary>
public struct SerializableDateTime(DateTime dateTime)
    : ISerializationHooks,
        IComparable,
        IComparable<SerializableDateTime>,
        IComparable<DateTime>,
        IEquatable<SerializableDateTime>,
        IEquatable<DateTime>
{
    public static readonly DateTime MinValue = DateTime.MinValue;
    public static readonly DateTime MaxValue = DateTime.MaxValue;

    [JsonInclude, JsonPropertyName("_ticks")]
    private long ticks = dateTime.Ticks;
    private DateTime dateTime = dateTime;

    public static DateTime Today => DateTime.Today;

    public static DateTime Now => DateTime.Now;

    public static DateTime UtcNow => DateTime.UtcNow;

    public readonly DateTime Date => dateTime.Date;

    public readonly int Year => dateTime.Year;

    public readonly int Month => dateTime.Month;

    public readonly int Day => dateTime.Day;

    public readonly int Hour => dateTime.Hour;

    public readonly int Minute => dateTime.Minute;

    public readonly int Second => dateTime.Second;

    public readonly int Millisecond => dateTime.Millisecond;

    public readonly long Ticks => dateTime.Ticks;

    public readonly int DayOfYear => dateTime.DayOfYear;

    public readonly DayOfWeek DayOfWeek => dateTime.DayOfWeek;

    public readonly TimeSpan TimeOfDay => dateTime.TimeOfDay;

    public readonly DateTimeKind Kind => dateTime.Kind;

    public static implicit operator DateTime(SerializableDateTime value) => new(value.ticks);

    public static implicit operator SerializableDateTime(DateTime value) => new(value);

    public static DateTime operator +(SerializableDateTime left, TimeSpan right) => (DateTime)left + right;

    public static DateTime operator -(SerializableDateTime left, TimeSpan right) => (DateTime)left - right;

    public static TimeSpan operator -(SerializableDateTime left, SerializableDateTime right) => (DateTime)left - (DateTime)right;

    public static TimeSpan operator -(SerializableDateTime left, DateTime right) => (DateTime)left - right;

    public static TimeSpan operator -(DateTime left, SerializableDateTime right) => left - (DateTime)right;

    public static bool operator ==(SerializableDateTime left, SerializableDateTime right) => (DateTime)left == (DateTime)right;

    public static bool operator ==(SerializableDateTime left, DateTime right) => (DateTime)left == right;

    public static bool operator ==(DateTime left, SerializableDateTime right) => left == (DateTime)right;

    public static bool operator !=(SerializableDateTime left, SerializableDateTime right) => (DateTime)left != (DateTime)right;

    public static bool operator !=(SerializableDateTime left, DateTime right) => (DateTime)left != right;

    public static bool operator !=(DateTime left, SerializableDateTime right) => left != (DateTime)right;

    public static bool operator <(SerializableDateTime left, SerializableDateTime right) => (DateTime)left < (DateTime)right;

    public static bool operator <(SerializableDateTime left, DateTime right) => (DateTime)left < right;

    public static bool operator <(DateTime left, SerializableDateTime right) => left < (DateTime)right;

    public static bool operator >(SerializableDateTime left, SerializableDateTime right) => (DateTime)left > (DateTime)right;

    public static bool operator >(SerializableDateTime left, DateTime right) => (DateTime)left > right;

    public static bool operator >(DateTime left, SerializableDateTime right) => left > (DateTime)right;

    public static bool operator <=(SerializableDateTime left, SerializableDateTime right) => (DateTime)left <= (DateTime)right;

    public static bool operator <=(SerializableDateTime left, DateTime right) => (DateTime)left <= right;

    public static bool operator <=(DateTime left, SerializableDateTime right) => left <= (DateTime)right;

    public static bool operator >=(SerializableDateTime left, SerializableDateTime right) => (DateTime)left >= (DateTime)right;

    public static bool operator >=(SerializableDateTime left, DateTime right) => (DateTime)left >= right;

    public static bool operator >=(DateTime left, SerializableDateTime right) => left >= (DateTime)right;

    public static int Compare(SerializableDateTime t1, SerializableDateTime t2) => DateTime.Compare(t1, t2);

    public readonly DateTime Add(TimeSpan value) => dateTime.Add(value);

    public readonly DateTime AddYears(int value) => dateTime.AddYears(value);

    public readonly DateTime AddMonths(int months) => dateTime.AddMonths(months);

    public readonly DateTime AddDays(double value) => dateTime.AddDays(value);

    public readonly DateTime AddHours(double value) => dateTime.AddHours(value);

    public readonly DateTime AddMinutes(double value) => dateTime.AddMinutes(value);

    public readonly DateTime AddSeconds(double value) => dateTime.AddSeconds(value);

    public readonly DateTime AddMilliseconds(double value) => dateTime.AddMilliseconds(value);

    public readonly DateTime AddTicks(long value) => dateTime.AddTicks(value);

    public readonly int CompareTo(object? obj) => dateTime.CompareTo(obj is SerializableDateTime other ? other.dateTime : obj);

    public readonly int CompareTo(SerializableDateTime other) => dateTime.CompareTo(other.dateTime);

    public readonly int CompareTo(DateTime other) => dateTime.CompareTo(other);

    public readonly bool Equals(SerializableDateTime other) => dateTime.Equals(other.dateTime);

    public readonly bool Equals(DateTime other) => dateTime.Equals(other);

    public override readonly bool Equals(object? obj) =>
        dateTime.Equals(obj is SerializableDateTime other ? other.dateTime : obj);

    public override readonly int GetHashCode() => dateTime.GetHashCode();

    public override readonly string ToString() => dateTime.ToString(System.Globalization.CultureInfo.InvariantCulture);

    public void OnBeforeSerialize() => ticks = dateTime.Ticks;

    public void OnAfterDeserialize() => dateTime = new DateTime(ticks);
}
