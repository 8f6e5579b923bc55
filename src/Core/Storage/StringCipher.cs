using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Tessaro.Core;

/// <summary>
/// Enciphers texts with a pass phrase, in the form in which secrets are stored already. It keeps them from being read,
/// but doesn't prove that nobody changed them: use it for nothing new.
/// </summary>
public static class StringCipher
{
    private const int Keysize = 256;
    private const int DerivationIterations = 1000;
    private const int Block = Keysize / 8;

    public static string Encrypt(string plainText, string passPhrase)
    {
        var salt = Generate256BitsOfRandomEntropy();
        var vector = Generate256BitsOfRandomEntropy();
        var cipherText = Run(forEncryption: true, Encoding.UTF8.GetBytes(plainText), passPhrase, salt, vector);
        return Convert.ToBase64String([.. salt, .. vector, .. cipherText]);
    }

    /// <exception cref="FormatException">The text isn't Base64.</exception>
    /// <exception cref="CryptographicException">The pass phrase is wrong, or the text is damaged.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        var bytes = Convert.FromBase64String(cipherText);
        if (bytes.Length < 3 * Block)
            throw new CryptographicException("The enciphered text is too short.");

        try
        {
            var plain = Run(forEncryption: false, bytes[(2 * Block)..], passPhrase, bytes[..Block], bytes[Block..(2 * Block)]);
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptoException exception)
        {
            throw new CryptographicException("The pass phrase is wrong, or the enciphered text is damaged.", exception);
        }
    }

    public static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(Block);

    /// <summary>Blocks of 256 bits, which the system's own cipher doesn't know.</summary>
    private static byte[] Run(bool forEncryption, byte[] input, string passPhrase, byte[] salt, byte[] vector)
    {
        var key = Rfc2898DeriveBytes.Pbkdf2(
            Encoding.UTF8.GetBytes(passPhrase),
            salt,
            DerivationIterations,
            HashAlgorithmName.SHA1,
            Block
        );
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        cipher.Init(forEncryption, new ParametersWithIV(new KeyParameter(key), vector));
        return cipher.DoFinal(input);
    }
}
