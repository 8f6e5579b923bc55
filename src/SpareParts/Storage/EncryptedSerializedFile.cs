using System.Security.Cryptography;
using System.Text;

namespace Tessaro.Core;

/// <summary>A record that can be read, or changed without notice, only with its two keys.</summary>
public sealed class EncryptedSerializedFile<T>(string directory, string basename, string passphrase, string hashSecretKey)
    : SerializedFile<T>(directory, basename)
{
    public override bool Save(T data) => TryWrite(() => Encrypt(RecordJson.Write(data)));

    public string Encrypt(string json)
    {
        var data = StringCipher.Encrypt(json, passphrase);
        return RecordJson.Write(new EncryptedJson { data = data, signature = ComputeHash(data, hashSecretKey) }, indented: false);
    }

    public string Decrypt(string encryptedJson)
    {
        var file = RecordJson.Read<EncryptedJson>(encryptedJson)!;
        var signature = Encoding.ASCII.GetBytes(ComputeHash(file.data, hashSecretKey));
        if (!CryptographicOperations.FixedTimeEquals(signature, Encoding.ASCII.GetBytes(file.signature)))
            throw new CryptographicException("Invalid signature in encrypted file");

        return CleanString(StringCipher.Decrypt(file.data, passphrase));
    }

    public static string ComputeHash(string value, string hashSecretKey)
    {
        if (string.IsNullOrEmpty(value))
            throw new CryptographicException("Value to be hashed is null or empty");
        if (string.IsNullOrEmpty(hashSecretKey))
            throw new CryptographicException("Hash secret key is null or empty");

        return Convert.ToBase64String(HMACSHA1.HashData(Encoding.ASCII.GetBytes(hashSecretKey), Encoding.ASCII.GetBytes(value)));
    }

    protected override string Deserialize(string path)
    {
        var text = File.ReadAllText(path);
        return text == "" ? throw new InvalidDataException($"File is null or empty in {path}") : Decrypt(text);
    }
}

/// <summary>What an enciphered file holds.</summary>
public sealed class EncryptedJson
{
    public string data = "";
    public string signature = "";
}
