using System.Text.Json;

namespace Tessaro.Core.Tests;

public sealed class JsonTests
{
    private readonly JsonElement reply = JsonElement.Parse(
        """{"text":"true","whole":5,"real":5.0,"flag":true,"none":null,"list":[1,"a"],"map":{"a":1}}"""
    );

    [Fact]
    public void Values_are_read_by_their_kind_and_anything_else_is_false()
    {
        Assert.True(reply.TryGetString(out var text, "text"));
        Assert.True(reply.TryGetNatural(out var whole, "whole"));
        Assert.True(reply.TryGetReal(out var real, "real"));
        Assert.True(reply.TryGetBool(out var flag, "flag"));
        Assert.True(reply.TryGetArray(out var list, "list"));
        Assert.True(reply.TryGetObject(out var map, "map"));
        Assert.Equal(("true", 5L, 5d, true, 2, 1), (text, whole, real, flag, list.Count, map.Count));

        Assert.False(reply.TryGetReal(out real, "whole"));
        Assert.Equal(0, real);
        Assert.False(reply.TryGetNatural(out _, "real"));
        Assert.False(reply.TryGetBool(out _, "text"));
        Assert.False(reply.TryGetString(out _, "none"));
        Assert.False(reply.TryGetString(out _, "missing"));
        Assert.False(reply.GetProperty("list").TryGetString(out _, "text"));
        Assert.False(default(JsonElement).TryGetString(out _));
    }

    [Fact]
    public void Half_a_character_is_replaced_and_a_number_beyond_the_range_is_none()
    {
        var odd = JsonElement.Parse("""{"name":"\ud83d\ude00 \\ud83d \ud83d","huge":1e999,"nam\ude00":1}""");

        Assert.True(odd.TryGetString(out var name, "name"));
        Assert.Equal("😀 \\ud83d \uFFFD", name);
        Assert.True(odd.TryGetObject(out var map));
        Assert.Equal(["name", "huge", "nam\uFFFD"], map.Keys);
        Assert.False(odd.TryGetReal(out _, "huge"));
    }

    [Fact]
    public void A_difference_holds_what_is_new_or_changed()
    {
        const string Old = """{"a":1,"b":{"c":2,"d":3},"gone":1}""";
        const string New = """{"a":1,"b":{"c":2,"d":4},"e":[1],"f":{"g":1},"h":null}""";
        Assert.Equal("""{"b":{"d":4},"e":[1],"f":{"g":1},"h":null}""", JsonDocumentUtilities.JsonDiffMinimal(Old, New));
    }
}
