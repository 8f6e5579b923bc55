/*
 * Keeps a duration as days, hours, minutes and seconds for JSON, beside a TimeSpan that is not
 * stored. The constructor splits the given TimeSpan and joins the parts again, which drops
 * fractions of a second from both forms. The conversion to TimeSpan and the two-sided operators
 * join the parts anew, while the properties and the named methods read the kept TimeSpan. After
 * reading a record, OnAfterDeserialize has to run before those are used.
 */
using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>A duration that plain records can store, in whole seconds.</summary>
public struct SerializableTimeSpan
    : IComparable, IComparable<SerializableTimeSpan>, IComparable<TimeSpan>, IEquatable<SerializableTimeSpan>, IEquatable<TimeSpan>
{
    public static readonly SerializableTimeSpan zero = new(TimeSpan.Zero);
    /// <summary>
    /// Cut to whole seconds like other values, so it lies slightly above TimeSpan.MinValue, and
    /// maxValue slightly below TimeSpan.MaxValue. Their sizes are therefore equal, and negating
    /// minValue gives maxValue instead of overflowing.
    /// </summary>
    public static readonly SerializableTimeSpan minValue = new(TimeSpan.MinValue);
    public static readonly SerializableTimeSpan maxValue = new(TimeSpan.MaxValue);

    /// <summary>
    /// JsonInclude makes the serializer take these private fields. A part that is absent from the
    /// record stays 0.
    /// </summary>
    [JsonInclude] private int _seconds;
    [JsonInclude] private int _minutes;
    [JsonInclude] private int _hours;
    [JsonInclude] private int _days;
    /// <summary>
    /// Zero in a record just read, whatever its parts say, until OnAfterDeserialize sets it.
    /// </summary>
    private TimeSpan _timeSpan;

    public SerializableTimeSpan(TimeSpan timeSpan)
    {
        // The parts share the duration's sign and are cut towards zero: -90.5 seconds becomes -1
        // minute and -30 seconds.
        _seconds = timeSpan.Seconds;
        _minutes = timeSpan.Minutes;
        _hours = timeSpan.Hours;
        _days = timeSpan.Days;
        // Must come after the four parts, because Stored reads them; earlier it would give zero.
        _timeSpan = Stored;
    }

    /// <summary>
    /// Always 0, as _timeSpan holds whole seconds only.
    /// </summary>
    public readonly int milliseconds => _timeSpan.Milliseconds;

    public readonly int seconds => _timeSpan.Seconds;

    public readonly int minutes => _timeSpan.Minutes;

    public readonly int hours => _timeSpan.Hours;

    public readonly int days => _timeSpan.Days;

    public readonly double totalMilliseconds => _timeSpan.TotalMilliseconds;

    public readonly double totalSeconds => _timeSpan.TotalSeconds;

    public readonly double totalMinutes => _timeSpan.TotalMinutes;

    public readonly double totalHours => _timeSpan.TotalHours;

    public readonly double totalDays => _timeSpan.TotalDays;

    public readonly long ticks => _timeSpan.Ticks;

    /// <summary>
    /// Adds the parts up, so they needn't be in their usual ranges: 0 hours and 90 minutes give
    /// 1:30:00. A sum beyond TimeSpan's range throws ArgumentOutOfRangeException.
    /// </summary>
    private readonly TimeSpan Stored => new(_days, _hours, _minutes, _seconds);

    public static implicit operator TimeSpan(SerializableTimeSpan value) => value.Stored;

    /// <summary>
    /// Loses fractions silently: 1.9 seconds becomes 1 second, and -1.9 becomes -1.
    /// </summary>
    public static implicit operator SerializableTimeSpan(TimeSpan value) => new(value);

    public static TimeSpan operator +(SerializableTimeSpan value) => value.Stored;

    public static TimeSpan operator -(SerializableTimeSpan value) => -value._timeSpan;

    public static TimeSpan operator +(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left + (TimeSpan)right;
    /// <summary>
    /// The result is a plain TimeSpan and keeps the right side's fraction: 10 seconds plus 0.5 is
    /// 10.5, but assigning that back to a SerializableTimeSpan leaves 10. A sum out of range throws
    /// OverflowException.
    /// </summary>
    public static TimeSpan operator +(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left + right;
    public static TimeSpan operator +(TimeSpan left, SerializableTimeSpan right) => left + (TimeSpan)right;

    public static TimeSpan operator -(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left - (TimeSpan)right;
    public static TimeSpan operator -(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left - right;
    public static TimeSpan operator -(TimeSpan left, SerializableTimeSpan right) => left - (TimeSpan)right;

    public static bool operator ==(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left == (TimeSpan)right;
    /// <summary>
    /// The TimeSpan isn't cut before comparing, so a value made from 1.5 seconds is not equal to
    /// 1.5 seconds, but to 1.
    /// </summary>
    public static bool operator ==(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left == right;
    public static bool operator ==(TimeSpan left, SerializableTimeSpan right) => left == (TimeSpan)right;

    public static bool operator !=(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left != (TimeSpan)right;
    public static bool operator !=(SerializableTimeSpan left, TimeSpan right) => (TimeSpan)left != right;
    public static bool operator !=(TimeSpan left, SerializableTimeSpan right) => left != (TimeSpan)right;

    public static bool operator <(SerializableTimeSpan left, SerializableTimeSpan right) => (TimeSpan)left < (TimeSpan)right;
    /// <summary>
    /// For the same reason maxValue &lt; TimeSpan.MaxValue is true.
    /// </summary>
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

    /// <summary>
    /// Gives what + gives once _timeSpan is set; on a record just read, only + already sees the
    /// stored parts.
    /// </summary>
    public readonly TimeSpan Add(TimeSpan value) => _timeSpan.Add(value);

    public readonly TimeSpan Subtract(TimeSpan value) => _timeSpan.Subtract(value);

    public readonly TimeSpan Duration() => _timeSpan.Duration();

    public readonly TimeSpan Negate() => _timeSpan.Negate();

    /// <summary>
    /// Takes its own type or a boxed TimeSpan. Null sorts first, and other types throw
    /// ArgumentException.
    /// </summary>
    public readonly int CompareTo(object? obj) => _timeSpan.CompareTo(obj is SerializableTimeSpan other ? other._timeSpan : obj);

    public readonly int CompareTo(SerializableTimeSpan other) => _timeSpan.CompareTo(other._timeSpan);

    public readonly int CompareTo(TimeSpan other) => _timeSpan.CompareTo(other);

    /// <summary>
    /// Values made from 1.2 and 1.9 seconds are equal, since both hold 1 second.
    /// </summary>
    public readonly bool Equals(SerializableTimeSpan other) => _timeSpan.Equals(other._timeSpan);

    public readonly bool Equals(TimeSpan other) => _timeSpan.Equals(other);

    public override readonly bool Equals(object? obj) => _timeSpan.Equals(obj is SerializableTimeSpan other ? other._timeSpan : obj);

    /// <summary>
    /// Changes when OnAfterDeserialize sets _timeSpan, so a value that was read must not become a
    /// key in a hash table before that.
    /// </summary>
    public override readonly int GetHashCode() => _timeSpan.GetHashCode();

    /// <summary>
    /// The same in every culture, with days only if there are some: "1.01:01:01" for 90,061
    /// seconds.
    /// </summary>
    public override readonly string ToString() => _timeSpan.ToString();

    /// <summary>Call it right after the record was read.</summary>
    public void OnAfterDeserialize() => _timeSpan = Stored;
}
