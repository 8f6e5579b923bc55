using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Tells this installation from all others. Whoever knows its id can play for the player, so it is random, and whoever
/// loses it loses the game: it stands in a file of its own, which no reset of the preferences touches.
/// </summary>
public sealed class Installation
{
    private const int LettersInId = 32;

    private readonly string file = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "installation-id");

    public Installation() => Id = Read() ?? Make();

    public string Id { get; }

    private static bool IsId(string text) => text.Length == LettersInId && text.All(char.IsAsciiHexDigit);

    private string? Read()
    {
        if (!File.Exists(file))
            return null;

        var text = File.ReadAllText(file).Trim();
        if (IsId(text))
            return text;

        Log.Error($"{file} holds no id: a new game begins. The old file is {SafeFile.PutAside(file)}.");
        return null;
    }

    private string Make()
    {
        var id = RandomNumberGenerator.GetHexString(LettersInId, lowercase: true);
        SafeFile.Write(file, Encoding.ASCII.GetBytes(id));
        return id;
    }
}
