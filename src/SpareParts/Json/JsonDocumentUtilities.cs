using System.Text.Json.Nodes;

namespace Tessaro.Core;

/// <summary>Finds out what a newer document adds or changes. What it no longer has isn't told.</summary>
public static class JsonDocumentUtilities
{
    public static string JsonDiffMinimal(string oldJson, string newJson)
    {
        var difference = GetNewOrModifiedKeys(JsonNode.Parse(oldJson)!.AsObject(), JsonNode.Parse(newJson)!.AsObject());
        Debug.Log($"[JsonDocumentUtilities] New or changed: {string.Join(", ", difference.Select(entry => entry.Key))}"); // values may be private
        return difference.ToJsonString();
    }

    public static JsonObject GetNewOrModifiedKeys(JsonObject? oldJson, JsonObject newJson)
    {
        var difference = new JsonObject();
        foreach (var (key, value) in newJson)
        {
            var old = oldJson?[key];
            if (oldJson?.ContainsKey(key) is true && old?.ToJsonString() == value?.ToJsonString())
                continue;

            difference[key] = value is JsonObject inner ? GetNewOrModifiedKeys(old as JsonObject, inner) : value?.DeepClone();
        }

        return difference;
    }
}
