using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Identifies this installation. Anybody who knows the id can play in the player's name, so it is random. Without it the player's
/// game is lost, so it has a file of its own, which a reset of the preferences doesn't touch, and a copy. If the two differ, a
/// checksum tells which one is damaged.
/// </summary>
public sealed class Installation
{
    private const int LettersInId = 32;

    private readonly string file = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "installation-id");

    public Installation()
    {
        var copy = $"{file}.copy";
        var (written, copied) = (Read(file), Read(copy));
        var copiedId = copied?.Split(' ')[0];
        var isCopySound = IsId(copiedId) && copied == WithChecksum(copiedId!);

        Id =
            isCopySound ? copiedId!
            : IsId(written) ? written!
            : RandomNumberGenerator.GetHexString(LettersInId, lowercase: true);
        if (written != Id)
            Replace(isFirstStart: written is null && copied is null, isCopySound);
        if (!isCopySound)
            SafeFile.Write(copy, Encoding.ASCII.GetBytes(WithChecksum(Id)));
    }

    public string Id { get; }

    public SaveRecovery Recovery { get; private set; }

    private static bool IsId(string? text) => text?.Length == LettersInId && text.All(char.IsAsciiHexDigit);

    private static string? Read(string path) => File.Exists(path) ? Encoding.ASCII.GetString(SafeFile.Read(path)).Trim() : null;

    private static string WithChecksum(string id) =>
        $"{id} {Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(id)))}";

    private void Replace(bool isFirstStart, bool isFromCopy)
    {
        if (!isFirstStart)
        {
            Recovery = isFromCopy ? SaveRecovery.FoundAgain : SaveRecovery.NewGame;
            var problem = File.Exists(file) ? $"is damaged and now {SafeFile.PutAside(file)}" : "is missing";
            Log.Warning(
                $"{file} {problem}. {(isFromCopy ? "Its copy takes its place." : "There is no sound copy, so the id is a new one.")}"
            );
        }

        SafeFile.Write(file, Encoding.ASCII.GetBytes(Id));
    }
}
