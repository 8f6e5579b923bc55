namespace Tessaro.Core.Tests;

public sealed class SerializableValueTests
{
    [Theory]
    [InlineData("1.02:03:04.9", "1.02:03:04")]
    [InlineData("-00:01:30", "-00:01:30")]
    [InlineData("10675199.02:48:05.4775807", "10675199.02:48:05")]
    public void Durations_are_stored_in_whole_seconds(string duration, string stored)
    {
        var span = RecordJson.Read<SerializableTimeSpan>(RecordJson.Write<SerializableTimeSpan>(TimeSpan.Parse(duration)));

        Assert.Equal(TimeSpan.Parse(stored), (TimeSpan)span);
        Assert.Equal(TimeSpan.Parse(stored).TotalSeconds, span.totalSeconds);
        Assert.Equal(0, span.milliseconds);
        Assert.True(
            span == TimeSpan.Parse(stored)
                && span - span == TimeSpan.Zero
                && span < SerializableTimeSpan.maxValue + TimeSpan.FromTicks(1)
        );
    }

    [Fact]
    public void A_date_comes_back_without_its_time_zone()
    {
        var time = new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc);
        SerializableDateTime date = time;
        Assert.Equal(DateTimeKind.Utc, date.Kind);

        date = RecordJson.Read<SerializableDateTime>(RecordJson.Write(date));
        Assert.Equal((time.Ticks, DateTimeKind.Unspecified), (date.Ticks, date.Kind));
        Assert.True(date == time && date + TimeSpan.FromDays(1) > time && date.CompareTo((object)time) == 0);
    }

    [Fact]
    public void Maps_are_stored_as_arrays_and_the_last_of_equal_keys_counts()
    {
        var map = RecordJson.Read<Map>("""{"keys":["a","a"],"values":[1,2]}""")!;
        Assert.Equal(2, Assert.Single(map.dictionary).Value);
        Assert.Null(map.keys);

        map.dictionary["b"] = 3;
        Assert.Equal("""{"keys":["a","b"],"values":[2,3]}""", RecordJson.Write(map, indented: false));
    }

#pragma warning disable CS0618 // older records still use it
    [Fact]
    public void The_older_map_adds_only_what_is_new()
    {
        var map = new SerializableDictionary<string, int> { { "a", 1 }, { "b", 2 } };
        Assert.Throws<KeyNotFoundException>(() => map["c"] = 3);
        Assert.Throws<ArgumentException>(() => map.Add("a", 3));
        Assert.False(map.Remove("c"));
        map["a"] = 4;
        Assert.False(map.Remove(new KeyValuePair<string, int>("a", 1)));
        Assert.Equal([new("a", 4), new("b", 2)], map);

        var walk = map.GetEnumerator();
        Assert.Throws<InvalidOperationException>(() => walk.Current);
        Assert.Equal((true, "a", 4), (walk.MoveNext(), walk.Entry.Key, walk.Entry.Value));

        var stored = RecordJson.Write(map, indented: false);
        Assert.Equal("""{"keys":["a","b"],"values":[4,2]}""", stored);
        Assert.Equal(map, RecordJson.Read<SerializableDictionary<string, int>>(stored));
    }
#pragma warning restore CS0618

    private sealed class Map : ArraySerializedDictionary<string, int>;
}
