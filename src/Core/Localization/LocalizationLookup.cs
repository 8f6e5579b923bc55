using Tessaro.Core;

namespace Tessaro.Services.Localization;

/// <summary>Texts by their ids, in the form in which a library is handed over.</summary>
public sealed class LocalizationLookup : ArraySerializedDictionary<string, string>
{
    public static implicit operator Dictionary<string, string>(LocalizationLookup lookUp) => lookUp.dictionary;

    public static implicit operator LocalizationLookup(Dictionary<string, string> texts) => new() { dictionary = texts };
}
