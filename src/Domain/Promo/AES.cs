using System.Security.Cryptography;
using System.Text;

namespace GreyBastion.Domain;

/// <summary>The cipher of the promo server's replies, with the secrets that both sides are configured with.</summary>
public sealed class AES(string passPhrase, string salt, string initialVector)
{
    private const int Iterations = 65536,
        KeyBytes = 16;

    /// <summary>Reads Base64 cipher text; throws a format or cryptographic exception when it is damaged.</summary>
    public string DecodeAndDecrypt(string base64Text)
    {
        using var cipher = Create();
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(base64Text), Encoding.UTF8.GetBytes(initialVector)));
    }

    private Aes Create()
    {
        var cipher = Aes.Create();
        cipher.Key = Rfc2898DeriveBytes.Pbkdf2(passPhrase, Encoding.UTF8.GetBytes(salt), Iterations, HashAlgorithmName.SHA1, KeyBytes);
        return cipher;
    }
}
