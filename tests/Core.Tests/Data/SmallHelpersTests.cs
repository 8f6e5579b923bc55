using System.Numerics;

namespace Tessaro.Core.Tests;

public sealed class SmallHelpersTests
{
    public static TheoryData<string, object?, object?> Cases =>
        new()
        {
            { "truncate", "ab  cd".Truncate(4, trim: true), "ab" },
            { "short text", "ab ".Truncate(4), "ab " },
            { "ellipsis", "abcdefgh".TruncateWithEllipsis(6), "abc..." },
            { "ellipsis after blank", "ab  efgh".TruncateWithEllipsis(6, trim: true), "ab..." },
            { "start", "ab  cd".TruncateStart(4, trim: true), "cd" },
            { "start ellipsis", "abcdefgh".TruncateStartWithEllipsis(6), "...fgh" },
            { "reverse", "abc".Reverse(), "cba" },
            { "absent text", ((string?)null).TruncateWithEllipsis(6), null },
            { "list", new int?[] { 1, null }.LogString("list"), "list { 1, null }" },
            { "map", new Dictionary<int, string?> { [1] = null }.LogString("map"), "map { (1, null) }" },
            { "empty list", Array.Empty<int>().LogString("list"), "list {  }" },
            { "no list", ((int[]?)null).LogString("list"), "list is null" },
            { "distance", new Point(3, -7).DistanceTo(Point.zero), 7 },
            { "right of north", new Point(0, 1).GetRight(), new Point(1, 0) },
            { "right of east", new Point(1, 0).GetRight(), new Point(0, -1) },
            { "right of north-east", new Point(1, 1).GetRight(), new Point(1, -1) },
            { "right of north-west", new Point(-1, 1).GetRight(), new Point(1, 1) },
            { "right vector", new Point(0, 1).GetVectorRight(), Vector3.UnitX },
            { "normal", new Point(9, -4).normalized, new Point(1, -1) },
            { "smaller in one", new Point(1, 5) < new Point(2, 2), false },
            { "hash", new Point(2, 3).GetHashCode(), 594318 },
            { "element of array", typeof(int[]).GetSingleElementType(), typeof(int) },
            { "element of list", typeof(List<int>).GetSingleElementType(), typeof(int) },
            { "element of map", typeof(Dictionary<int, int>).GetSingleElementType(), typeof(Dictionary<int, int>) },
            { "derived generic", typeof(List<>).IsAssignableFromGenericType(typeof(Names)), true },
            { "implemented generic", typeof(IComparable<>).IsAssignableFromGenericType(typeof(string)), true },
            { "no generic", typeof(List<>).IsAssignableFromGenericType(typeof(string)), false },
            { "raw generic", ReflectionUtils.IsSubclassOfRawGeneric(typeof(List<>), typeof(Names)), true },
            { "inherited field", ReflectionUtils.GetFieldInfo(new Child(), "hidden")?.Name, "hidden" },
            { "subclasses", ReflectionUtils.GetSubClasses<Parent>().Single(), typeof(Child) },
            {
                "generic call",
                ReflectionUtils.CallGenericUsingType<string>("NameOf", typeof(Parent), typeof(int), null, ["a"]),
                "a Int32"
            },
            {
                "named method",
                ReflectionUtils.GetDelegateFromString<Func<string>>("Tessaro.Core.Tests.SmallHelpersTests.Answer")(),
                "answer"
            },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Small_helpers_answer(string what, object? result, object? expected) =>
        Assert.True(Equals(expected, result), $"{what}: {result}");

    public static string Answer() => "answer";

    [Fact]
    public void Replacements_that_contradict_each_other_are_refused()
    {
        var replacements = new CharacterSubstitutes();
        Assert.True(replacements.AddSubstitute("ab", "c"));
        Assert.False(replacements.AddSubstitute("c", "ab"));
        Assert.False(replacements.AddSubstitute("ab", "d"));
        Assert.True(replacements.AddSubstitute("c", "d"));
        Assert.Equal("dd", replacements.Substitute("abc"));

        Assert.False(replacements.RemoveSubstitute(new CharacterSubstitute("a", "bc")));
        Assert.True(replacements.RemoveSubstitute(new CharacterSubstitute("ab", "c")));
    }

    [Fact]
    public void Shuffling_keeps_everything_and_repeats_with_its_seed()
    {
        var (one, other) = (Enumerable.Range(0, 50).ToList(), Enumerable.Range(0, 50).ToList());
        one.Shuffle(new Random(1));
        other.Shuffle(new Random(1));
        Assert.Equal(one, other);
        Assert.NotEqual(Enumerable.Range(0, 50), one);
        Assert.Equal(Enumerable.Range(0, 50), one.Order());
    }

    private sealed class Names : List<string>;

    private class Parent
    {
        private int hidden = 1;

        public static string NameOf<T>(string text) => $"{text} {typeof(T).Name}";

        public override string ToString() => $"{hidden++}";
    }

    private sealed class Child : Parent;
}
