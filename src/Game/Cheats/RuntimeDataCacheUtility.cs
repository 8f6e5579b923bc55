using System.Text;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks a debug server which content it has. The call isn't signed.</summary>
public static class RuntimeDataCacheUtility
{
    public const string IdListPath = "service/getGameSettingsIdList";

    /// <param name="onError">Null logs the error.</param>
    public static void GetDevIdsFromBackend(
        string rootBackendServiceUrl,
        string dataVersion,
        Action<DataIdsCollection> onIdsRetrieved,
        Action<string>? onError
    )
    {
        var url = $"{rootBackendServiceUrl.TrimEnd('/')}/{IdListPath}";
        var form = new HttpForm();
        form.AddField("assetVersion", dataVersion);
        new TzoWebRequest(
            new TzoWebRequestParams(url, "POST", maxRetries: 0, secondsBetweenRetries: 0, timeoutSeconds: 30),
            form
        ).Send(request =>
        {
            var errors = new StringBuilder();
            var ids = Read(request, errors);
            if (errors.Length == 0)
                onIdsRetrieved(ids);
            else if (onError is not null)
                onError(errors.ToString());
            else
                Log.Error(errors.ToString());
        });
    }

    private static DataIdsCollection Read(TzoWebRequest request, StringBuilder errors)
    {
        if (request.isError || request.didTimeOut)
        {
            errors.AppendLine($"Web request error: {request.error}");
            return default;
        }

        try
        {
            JsonElement.Parse(request.downloadHandler!.Text).TryGetProperty("gameSettings", out var lists);
            return new(
                Ids(lists, "contentDataCollection", errors),
                Ids(lists, "episodeDataCollection", errors),
                [.. Ids(lists, "plotpointDataCollection", errors).Distinct()]
            );
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            errors
                .AppendLine($"An error occured while trying to read the backend response from: {request.url}")
                .Append(exception);
            return default;
        }
    }

    /// <summary>Ids become names of files, so any that could be a path is left out.</summary>
    private static List<string> Ids(JsonElement lists, string key, StringBuilder errors)
    {
        if (lists.ValueKind == JsonValueKind.Object && lists.TryGetProperty(key, out var list))
            return [.. list.EnumerateArray().Select(id => id.GetString() ?? "").Where(IsPlainName)];

        errors.AppendLine($"Failed to retrieve {key} from the backend response.");
        return [];
    }

    private static bool IsPlainName(string id) =>
        id.Length > 0 && id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');
}

/// <summary>The ids of a server's content files.</summary>
public record struct DataIdsCollection(List<string> contentIds, List<string> episodeIds, List<string> plotpointIds)
{
    public readonly IEnumerable<string> allEpisodicIds => episodeIds.Union(plotpointIds);

    public void AppendEpisodeIds(IEnumerable<string> newEpisodeIds) => episodeIds = [.. episodeIds.Union(newEpisodeIds)];
}
