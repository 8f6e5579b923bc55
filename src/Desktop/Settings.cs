using System.ComponentModel;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vantor.Desktop;

/// <summary>What can be set from outside: in a file, or as "--name value", which counts more.</summary>
public sealed record Settings
{
    private static readonly JsonSerializerOptions Form = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
    };

    /// <summary>The player's own folder, which holds the settings file and, unless set otherwise, all data.</summary>
    public static string PlayerFolder =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify)
                is { Length: > 0 } known
                ? known
                : AppContext.BaseDirectory,
            "Alley"
        );

    /// <summary>One line for each setting.</summary>
    public static string Help =>
        string.Join(
            '\n',
            from property in typeof(Settings).GetProperties(BindingFlags.Instance | BindingFlags.Public)
            select $"--{JsonNamingPolicy.CamelCase.ConvertName(property.Name), -10} {property.GetCustomAttribute<DescriptionAttribute>()?.Description}"
        );

    [Description("folder for saves, preferences and downloads")]
    public string Data { get; init; } = PlayerFolder;

    [Description("address of another server to play on; without it the game brings its own")]
    public string Server { get; init; } = "";

    [Description("false for a silent game")]
    public bool Sound { get; init; } = true;

    [Description("true to draw with OpenGL, false with the processor; without it the game chooses")]
    public bool? OpenGl { get; init; }

    [Description("true for the cheat screen, which F1 opens")]
    public bool Debug { get; init; }

    /// <exception cref="FormatException">A setting is unknown or has a wrong value; the message says what there is.</exception>
    public static Settings Read(string file, IReadOnlyList<string> arguments)
    {
        try
        {
            var values = File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file))?.AsObject() ?? [] : [];
            for (var i = 0; i < arguments.Count; i += 2)
                values[NameOf(arguments[i])] = ValueOf(arguments.ElementAtOrDefault(i + 1));
            var settings = values.Deserialize<Settings>(Form)!;
            return settings with { Server = CompleteAddress(settings.Server) };
        }
        catch (Exception exception)
            when (exception
                    is JsonException
                        or InvalidOperationException
                        or ArgumentException
                        or IOException
                        or UnauthorizedAccessException
            )
        {
            throw new FormatException(
                $"The settings of {file} and of the command line don't fit: {exception.Message}\n\n{Help}",
                exception
            );
        }
    }

    /// <summary>Refuses what is no address. Otherwise the player would only read that the server can't be reached.</summary>
    private static string CompleteAddress(string server)
    {
        if (server.Length == 0)
            return "";

        var complete = server.Contains("://") ? server : "http://" + server;
        return Uri.TryCreate(complete, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? complete
            : throw new InvalidOperationException($"\"{server}\" is no server's address, which looks like 192.168.1.2:5080.");
    }

    private static string NameOf(string argument) =>
        argument.StartsWith("--", StringComparison.Ordinal)
            ? argument[2..]
            : throw new InvalidOperationException($"\"{argument}\" is no --name.");

    private static JsonNode? ValueOf(string? argument) => bool.TryParse(argument, out var isOn) ? isOn : argument;
}
