namespace Tessaro.Core;

/// <summary>What an enciphered file holds.</summary>
public sealed class EncryptedJson
{
    public string data = "";
    public string signature = "";
}
