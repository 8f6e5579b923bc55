using System.ComponentModel;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>What can be set from outside: in files, or as "--name value", which counts more.</summary>
public sealed record Settings
{
    private const string Example = """{"sound": false, "data": "C:/Games"}""";

    private static readonly Dictionary<string, PropertyInfo> Known = typeof(Settings)
        .GetProperties(BindingFlags.Instance | BindingFlags.Public)
        .ToDictionary(property => JsonNamingPolicy.CamelCase.ConvertName(property.Name), StringComparer.OrdinalIgnoreCase);

    /// <summary>The player's own folder, which holds the settings file and, unless set otherwise, all data.</summary>
    public static string PlayerFolder =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify)
                is { Length: > 0 } known
                ? known
                : AppContext.BaseDirectory,
            "Alley"
        );

    /// <summary>Whoever hands a copy on can set something for everybody who gets it. The player's own file counts more.</summary>
    public static string[] Files =>
        [.. new[] { AppContext.BaseDirectory, PlayerFolder }.Select(folder => Path.Combine(folder, "settings.json"))];

    /// <summary>One line for each setting.</summary>
    public static string Help =>
        string.Join(
            '\n',
            from setting in Known
            select $"--{setting.Key, -10} {setting.Value.GetCustomAttribute<DescriptionAttribute>()?.Description}"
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

    /// <exception cref="FormatException">A setting is unknown or has a wrong value; the message tells the player what to write.</exception>
    public static Settings Read(string[] files, IReadOnlyList<string> arguments)
    {
        var settings = new Settings();
        foreach (var file in files)
        foreach (var (name, value) in ReadFile(file))
            settings.Set(name, value, $"In {file}, \"{name}\"");
        for (var i = 0; i < arguments.Count; i += 2)
        {
            var name = IsName(arguments[i]) ? arguments[i][2..] : "";
            var value = arguments.ElementAtOrDefault(i + 1);
            settings.Set(name, IsName(value) ? null : value, $"\"{arguments[i]}\"");
        }

        return settings;
    }

    private static Dictionary<string, string?> ReadFile(string file)
    {
        if (!File.Exists(file))
            return [];

        try
        {
            var text = SafeFile.WhenFree(file, () => File.ReadAllText(file));
            var values = (JsonNode.Parse(text)?.AsObject() ?? []).ToDictionary(
                entry => entry.Key,
                entry => entry.Value?.ToString()
            );
            return values.Values.Any(value => value?.Any(char.IsControl) is true)
                ? throw new JsonException("The \\n of C:\\new starts a new line.")
                : values;
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException or ArgumentException)
        {
            var place = problem is JsonException { LineNumber: { } line } ? $"line {line + 1} of {file}" : file;
            throw new FormatException(
                $"Alley can't read {place}: write each setting once, with / in folders, like this: {Example}",
                problem
            );
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new FormatException($"Alley can't read its settings. {problem.Message}", problem);
        }
    }

    private static bool IsName(string? argument) => argument?.StartsWith("--", StringComparison.Ordinal) is true;

    /// <param name="value">null if it is missing</param>
    /// <param name="place">how the player wrote the name, and where</param>
    private void Set(string name, string? value, string place)
    {
        if (!Known.TryGetValue(name, out var setting))
            throw new FormatException($"{place} is no setting. These are, each with its value behind it:\n\n{Help}");

        object? read = setting.Name switch
        {
            nameof(Data) => value is "" ? null : value,
            nameof(Server) => CompleteAddress(value),
            _ => bool.TryParse(value, out var isOn) ? isOn : null,
        };
        setting.SetValue(this, read ?? throw new FormatException(Advise(setting.Name, value, place)));
    }

    private static string Advise(string setting, string? value, string place)
    {
        var mistake = string.IsNullOrEmpty(value) ? "has no value" : $"can't be \"{value}\"";
        var form = setting switch
        {
            nameof(Data) => $"a folder, like {PlayerFolder.Replace('\\', '/')}",
            nameof(Server) => "an address, like 192.168.1.2:5080",
            _ => "true or false",
        };
        return $"{place} {mistake}: write {form}.";
    }

    /// <summary>Null for what is no address. Otherwise the player would only read that the server can't be reached.</summary>
    private static string? CompleteAddress(string? server)
    {
        if (server is null or "")
            return server;

        var complete = server.Contains("://") ? server : "http://" + server;
        return Uri.TryCreate(complete, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? complete
            : null;
    }
}
