using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>What the game and its servers must both know, and nobody else: the same settings file for both. Never logged.</summary>
public sealed class BackendSecrets
{
    private static readonly JsonSerializerOptions Form = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    /// <summary>Signs the calls to the game server; enciphered with the pass phrase.</summary>
    public required string BackendServiceSecret { get; init; }

    public required string BackendPassPhrase { get; init; }

    /// <summary>Part of every player id: with another salt the server wouldn't recognise any player.</summary>
    public required string PlayerIdSalt { get; init; }

    public required string AnalyticsSecret { get; init; }

    /// <summary>Reads the file that comes with the program, or another one.</summary>
    public static BackendSecrets Read(string? file = null) =>
        JsonSerializer.Deserialize<BackendSecrets>(
            File.ReadAllText(file ?? Path.Combine(AppContext.BaseDirectory, "secrets.json")),
            Form
        )!;

    public string DecipherAppSecret() => StringCipher.Decrypt(BackendServiceSecret, BackendPassPhrase);
}
