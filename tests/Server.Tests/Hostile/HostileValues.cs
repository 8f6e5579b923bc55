using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>What a changed game may put into any field.</summary>
internal static class HostileValues
{
    public static readonly string ContentFolder = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Each is a piece of JSON.</summary>
    public static readonly string[] Json =
    [
        .. "null true false 0 -1 1 0.5 2147483647 -2147483648 9223372036854775807 -9223372036854775808 1e308 -1e308 1e999".Split(
            ' '
        ),
        .. """[] [null] [[]] [1,"a"] {} {"":null} {"Currency2":null} {"Currency2":{}} {"nothing":{"delta":1}}""".Split(' '),
        .. """{"Currency2":{"delta":1e308}} {"Currency2":{"delta":-1}} {"Currency101":-1} {"Currency101":2147483647}""".Split(
            ' '
        ),
        .. """ "" "." "NaN" "Infinity" "../.." "\u0000" "\ud800" "{0}" "'--" "vAnToRcOnTeNt1" """.Split(
            ' ',
            StringSplitOptions.RemoveEmptyEntries
        ),
    ];

    /// <summary>For the fields of a call, which are texts that may hold numbers or JSON.</summary>
    public static readonly string[] Texts = [.. Json, .. Json.Select(json => json.Trim('"')).Except(Json), "\0", new('x', 8000)];

    /// <summary>The id of one record of each class, so that every field meets the right kind of record and all wrong ones.</summary>
    public static readonly string[] Ids =
    [
        .. new ContentLibrary(ContentFolder)
            .GetRecords("VantorContent1", "Episode1")
            .GetAllData<IStaticData>()
            .DistinctBy(record => record.GetType())
            .Select(record => record.id),
    ];

    /// <summary>A value with which a call or an action gets past its first checks, as far as the name tells.</summary>
    public static string LikelyText(string field) =>
        field switch
        {
            "businessId" => "VantorScheme1",
            "seasonId" or "episodeId" => "Episode1",
            "contentId" => "VantorContent1",
            "cardId" or "upgradeableId" => "Currency101",
            "actions" => "[]",
            "userDelta" => "{}",
            "checksum" => GameClient.Checksum("{}"),
            "token" => Guid.NewGuid().ToString(),
            _ => "1",
        };

    public static string LikelyJson(string field, Type type, DateTime now) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.String => JsonSerializer.Serialize(LikelyText(field)),
            TypeCode.Boolean => "false",
            TypeCode.Object => type.IsArray || type.Name.StartsWith("List", StringComparison.Ordinal) ? "[]" : "{}",
            _ => field == "timestamp" ? $"{UnixTime.ToMilliseconds(now)}" : "1",
        };
}
