/*
 * Maps language codes to the server's names by way of a table that is parsed once, when the type
 * is first used. Of tries the whole code, then the part before the first dash, then falls back to
 * "Unknown" with an empty locale. So "zh-TW" finds ChineseTraditional directly, while "en-GB"
 * isn't listed and ends at English.
 */
namespace Vantor;

/// <summary>The names under which the game server knows languages.</summary>
/// <param name="Locale">ISO 639-2; empty for a language that has no code of its own</param>
public sealed record SystemLanguage(string Name, string Locale)
{
    /// <summary>
    /// One language a line: code, name and an optional locale, parted by single spaces. A code may
    /// stand here only once, or building the dictionary throws. Lookups are case-sensitive.
    /// </summary>
    private const string Known = """
        af Afrikaans afr
        ar Arabic ara
        bs SerboCroatian
        eu Basque eus
        be Belarusian bel
        bg Bulgarian bul
        ca Catalan cat
        zh Chinese zho
        zh-CN ChineseSimplified
        zh-SG ChineseSimplified
        zh-HK ChineseTraditional
        zh-MO ChineseTraditional
        zh-TW ChineseTraditional
        hr SerboCroatian
        cs Czech ces
        da Danish dan
        nl Dutch nld
        en English eng
        et Estonian est
        fo Faroese fao
        fi Finnish fin
        fr French fra
        de German deu
        el Greek ell
        he Hebrew heb
        hu Hungarian hun
        is Icelandic isl
        id Indonesian ind
        it Italian ita
        ja Japanese jpn
        ko Korean kor
        lv Latvian lav
        lt Lithuanian lit
        nb Norwegian nor
        nn Norwegian nor
        no Norwegian nor
        pl Polish pol
        pt Portuguese por
        ro Romanian ron
        ru Russian rus
        sr SerboCroatian
        sk Slovak slk
        sl Slovenian slv
        es Spanish spa
        sv Swedish swe
        th Thai tha
        tr Turkish tur
        uk Ukrainian ukr
        vi Vietnamese vie
        """;

    /// <summary>
    /// A line of two words, such as "bs SerboCroatian", has no third element and gets "" as its
    /// locale.
    /// </summary>
    private static readonly Dictionary<string, SystemLanguage> Languages = Known
        .Split('\n', StringSplitOptions.TrimEntries)
        .Select(static line => line.Split(' '))
        .ToDictionary(static words => words[0], static words => new SystemLanguage(words[1], words.ElementAtOrDefault(2) ?? ""));

    /// <param name="code">"en", or with a country "en-GB"</param>
    public static SystemLanguage Of(string code) =>
        Languages.GetValueOrDefault(code) ?? Languages.GetValueOrDefault(code.Split('-')[0], new("Unknown", ""));
}
