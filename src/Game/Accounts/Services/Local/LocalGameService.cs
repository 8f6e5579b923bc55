using System.Security.Cryptography;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Stands in for the platform's game service. An account is a random code: whoever enters it on another installation is the
/// same player. So it is shown only on its sheet, and goes nowhere but to the game server.
/// </summary>
public sealed class LocalGameService : IPlatformGameService
{
    public const int CodeLength = 32;

    /// <summary>Asks the game server whether a code belongs to one of its games.</summary>
    public const string IsKnownCall = "service/isAccountCodeKnown";

    private const string OwnCodeKey = "LocalGameService.code";
    private const string SignedInKey = "LocalGameService.signedIn";

    public StandInAnswer Answer { get; set; }

    /// <summary>Seconds until an answer comes.</summary>
    public float Delay { get; set; }

    /// <summary>Shows the player's code and answers with the chosen one, or with null. Unset while the game has no screens.</summary>
    public Action<string, Action<string?>>? AskForCode { get; set; }

    public bool IsAvailable { get; set; } = true;

    public bool IsAuthenticated { get; private set; }

    public string UserId => Preferences.GetString(SignedInKey);

    private static Preferences Preferences => Stage.Current.Get<Preferences>();

    /// <summary>Takes either case, with or without blanks.</summary>
    /// <returns>Null if that is no code.</returns>
    public static string? ReadCode(string text)
    {
        var code = string.Concat(text.Where(letter => !char.IsWhiteSpace(letter))).ToUpperInvariant();
        return code.Length == CodeLength && code.All(char.IsAsciiHexDigit) ? code : null;
    }

    public void Initialize() { }

    public void Authenticate(bool silent, Action<bool> onAnswer)
    {
        if (!silent && AskForCode is { } ask)
            ask(KnownCode(), SignIn);
        else
            SignIn(UserId);

        void SignIn(string? code)
        {
            if (string.IsNullOrEmpty(code))
                onAnswer(false);
            else
                Answer.Give(() => Accept(code), () => onAnswer(false), Delay);
        }

        void Accept(string code)
        {
            Keep(SignedInKey, code);
            IsAuthenticated = true;
            onAnswer(true);
        }
    }

    public void SignOut()
    {
        IsAuthenticated = false;
        Keep(SignedInKey, "");
    }

    /// <summary>The code that this game was last linked to, or else a new one.</summary>
    public static string KnownCode()
    {
        if (ReadCode(VantorPlayerPrefs.GetFirstPartyServiceId()) is { } linked)
            return linked;
        if (!Preferences.Has(OwnCodeKey))
            Keep(OwnCodeKey, RandomNumberGenerator.GetHexString(CodeLength));
        return Preferences.GetString(OwnCodeKey);
    }

    /// <summary>Another game has taken the known code, so this one needs a new one.</summary>
    public static void ForgetCode()
    {
        Preferences.Delete(OwnCodeKey);
        VantorPlayerPrefs.SetFirstPartyServiceId("");
    }

    private static void Keep(string key, string value)
    {
        Preferences.SetString(key, value);
        Preferences.Save();
    }
}
