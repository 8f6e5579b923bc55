/*
 * Wraps a DateTime and keeps it twice: as a tick count, which goes into JSON, and as a full
 * DateTime, which doesn't. The constructor fills both. The operators and the conversion to
 * DateTime work from the ticks, while the instance properties and methods read the DateTime. After
 * a record is read only the ticks are there, so OnAfterDeserialize has to rebuild the DateTime
 * before those members are used; OnBeforeSerialize copies the other way before writing.
 */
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
    /// <summary>
    /// Equals default(SerializableDateTime), whose tick count is 0.
    /// </summary>
    public static readonly DateTime MinValue = DateTime.MinValue;
    public static readonly DateTime MaxValue = DateTime.MaxValue;

    /// <summary>
    /// Stored records hold this value under "_ticks", so changing that name would leave them
    /// unread. The attribute is also what makes the serializer take a private field. One second is
    /// 10,000,000 ticks.
    /// </summary>
    [JsonInclude, JsonPropertyName("_ticks")]
    private long ticks = dateTime.Ticks;
    /// <summary>
    /// Carries the Kind too, which the tick count can't express. It is 1 January of year 1 in a
    /// record just read, until OnAfterDeserialize runs.
    /// </summary>
    private DateTime _dateTime = dateTime;

    public static DateTime Today => DateTime.Today;

    public static DateTime Now => DateTime.Now;

    public static DateTime UtcNow => DateTime.UtcNow;

    public readonly DateTime Date => _dateTime.Date;

    public readonly int Year => _dateTime.Year;

    public readonly int Month => _dateTime.Month;

    public readonly int Day => _dateTime.Day;

    public readonly int Hour => _dateTime.Hour;

    public readonly int Minute => _dateTime.Minute;

    public readonly int Second => _dateTime.Second;

    public readonly int Millisecond => _dateTime.Millisecond;

    public readonly long Ticks => _dateTime.Ticks;

    public readonly int DayOfYear => _dateTime.DayOfYear;

    public readonly DayOfWeek DayOfWeek => _dateTime.DayOfWeek;

    public readonly TimeSpan TimeOfDay => _dateTime.TimeOfDay;

    /// <summary>
    /// Local or Utc lasts only as long as the value stays in memory; OnAfterDeserialize leaves
    /// Unspecified.
    /// </summary>
    public readonly DateTimeKind Kind => _dateTime.Kind;

    /// <summary>
    /// Built from the ticks, so it is right even before OnAfterDeserialize has run, but the
    /// result's Kind is Unspecified. Ticks outside DateTime's range throw
    /// ArgumentOutOfRangeException.
    /// </summary>
    public static implicit operator DateTime(SerializableDateTime value) => new(value.ticks);

    public static implicit operator SerializableDateTime(DateTime value) => new(value);

    /// <summary>
    /// The result has lost its Kind through the conversion: a Utc value plus one hour is
    /// Unspecified here, but stays Utc with Add.
    /// </summary>
    public static DateTime operator +(SerializableDateTime left, TimeSpan right) => (DateTime)left + right;

    public static DateTime operator -(SerializableDateTime left, TimeSpan right) => (DateTime)left - right;

    /// <summary>
    /// Subtracts clock readings without adjusting zones: 12:00 Utc minus 10:00 Local is two hours,
    /// whatever the local offset.
    /// </summary>
    public static TimeSpan operator -(SerializableDateTime left, SerializableDateTime right) => (DateTime)left - (DateTime)right;

    public static TimeSpan operator -(SerializableDateTime left, DateTime right) => (DateTime)left - right;

    public static TimeSpan operator -(DateTime left, SerializableDateTime right) => left - (DateTime)right;

    public static bool operator ==(SerializableDateTime left, SerializableDateTime right) => (DateTime)left == (DateTime)right;

    /// <summary>
    /// The mixed overloads are needed: as both types convert to each other implicitly, the compiler
    /// couldn't choose between comparing two DateTimes and two SerializableDateTimes.
    /// </summary>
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

    /// <summary>
    /// Both arguments convert implicitly, so this compares ticks, as the operators do.
    /// </summary>
    public static int Compare(SerializableDateTime t1, SerializableDateTime t2) => DateTime.Compare(t1, t2);

    /// <summary>
    /// Like the other Add methods, returns a new DateTime of the same Kind and leaves this value as
    /// it was.
    /// </summary>
    public readonly DateTime Add(TimeSpan value) => _dateTime.Add(value);

    public readonly DateTime AddYears(int value) => _dateTime.AddYears(value);

    /// <summary>
    /// A day the target month lacks becomes its last day: 31 January plus one month is 28 or 29
    /// February.
    /// </summary>
    public readonly DateTime AddMonths(int months) => _dateTime.AddMonths(months);

    public readonly DateTime AddDays(double value) => _dateTime.AddDays(value);

    public readonly DateTime AddHours(double value) => _dateTime.AddHours(value);

    public readonly DateTime AddMinutes(double value) => _dateTime.AddMinutes(value);

    public readonly DateTime AddSeconds(double value) => _dateTime.AddSeconds(value);

    public readonly DateTime AddMilliseconds(double value) => _dateTime.AddMilliseconds(value);

    public readonly DateTime AddTicks(long value) => _dateTime.AddTicks(value);

    /// <summary>
    /// Unwraps its own type first, because DateTime accepts only a boxed DateTime and throws
    /// ArgumentException for other types. Null sorts before any date.
    /// </summary>
    public readonly int CompareTo(object? obj) => _dateTime.CompareTo(obj is SerializableDateTime other ? other._dateTime : obj);

    public readonly int CompareTo(SerializableDateTime other) => _dateTime.CompareTo(other._dateTime);

    public readonly int CompareTo(DateTime other) => _dateTime.CompareTo(other);

    public readonly bool Equals(SerializableDateTime other) => _dateTime.Equals(other._dateTime);

    public readonly bool Equals(DateTime other) => _dateTime.Equals(other);

    public override readonly bool Equals(object? obj) =>
        _dateTime.Equals(obj is SerializableDateTime other ? other._dateTime : obj);

    /// <summary>
    /// DateTime hashes its ticks without the Kind, which agrees with Equals: the same reading in
    /// Utc and Local is equal and hashes alike.
    /// </summary>
    public override readonly int GetHashCode() => _dateTime.GetHashCode();

    /// <summary>
    /// Month first and without fractions of a second, as "03/05/2024 14:07:09" for 5 March, so the
    /// text can't restore the exact value.
    /// </summary>
    public override readonly string ToString() => _dateTime.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// On a value just read, OnAfterDeserialize must come first, or this overwrites the stored
    /// ticks with 0. Both hooks change the struct itself, so calling them on a copy has no effect
    /// on the record.
    /// </summary>
    public void OnBeforeSerialize() => ticks = _dateTime.Ticks;

    public void OnAfterDeserialize() => _dateTime = new DateTime(ticks);
}
