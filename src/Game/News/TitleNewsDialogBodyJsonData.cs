using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor;

/// <summary>One item of the news, as its body describes it.</summary>
public sealed record TitleNewsDialogBodyJsonData
{
    [JsonPropertyName("_message")]
    public string message { get; init; } = "";

    [JsonPropertyName("_imageName")]
    public string imageName { get; init; } = "";

    [JsonPropertyName("_postDate")]
    public string postDate { get; init; } = "";

    [JsonPropertyName("_showInPopUp")]
    public bool showInPopUp { get; init; }

    [JsonPropertyName("_hideFromLaunch")]
    public bool hideFromLaunch { get; init; }

    [JsonPropertyName("_buttonURL")]
    public string buttonURL { get; init; } = "";

    [JsonPropertyName("_buttonLabelText")]
    public string buttonLabelText { get; init; } = "";

    /// <summary>How much more or less room there is below the text, in hundreds of units.</summary>
    [JsonPropertyName("_messageAreaSizeDelta")]
    public float messageAreaHeightDelta { get; init; }

    [JsonIgnore]
    public string imagesLocation { get; init; } = "";

    [JsonIgnore]
    public bool isNoNews { get; private init; }

    /// <summary>Empty without a picture, and for a name that could lead out of the pictures' folder.</summary>
    [JsonIgnore]
    public string imageURL =>
        imageName is [not '.', ..] && imageName.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.')
            ? imagesLocation + imageName
            : "";

    /// <returns>Null if the body can't be read.</returns>
    public static TitleNewsDialogBodyJsonData? Parse(string body, string imagesLocation)
    {
        try
        {
            if (JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(body) is not { } fields)
                return null;

            var filled = fields.Where(field => field.Value.ValueKind is not JsonValueKind.Null).ToDictionary();
            return JsonSerializer.SerializeToElement(filled).Deserialize<TitleNewsDialogBodyJsonData>()! with
            {
                imagesLocation = imagesLocation,
            };
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static TitleNewsDialogBodyJsonData GenerateNoNewsTitleNewsData() =>
        new() { isNoNews = true, message = "<size=33>Check back later:\nwe’re cultivating news!</size>" };
}
