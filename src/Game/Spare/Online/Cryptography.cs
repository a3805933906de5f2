/*
 * Makes and compares MD5 hashes, written as lowercase hex. GenerateMD5 draws a new random part for
 * each signature and hashes it between the uid and the server's key. Whoever sends the signature
 * reads number after that call and before the next one, which replaces it.
 */
using System.Security.Cryptography;
using System.Text;

namespace Ferrowind;

/// Signs what goes to the web service.
public static class Cryptography
{
    const string Characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    const int NumberLength = 10;

    static readonly WorldValue<string> lastNumber = new(() => "");

    /// The random part of the last signature, without which nobody can check it.
    public static string number => lastNumber.Value;

    public static string RandomString(int length) => RandomNumberGenerator.GetString(Characters, length);
    public static string GetMd5Hash(MD5 hasher, string input) => Convert.ToHexStringLower(hasher.ComputeHash(Encoding.UTF8.GetBytes(input)));

    /// <summary>
    /// Upper and lower case count as the same, so hex in capitals matches too.
    /// </summary>
    public static bool VerifyMd5Hash(MD5 hasher, string input, string expected) =>
        GetMd5Hash(hasher, input).Equals(expected, StringComparison.OrdinalIgnoreCase);

    public static string GenerateMD5(string uid)
    {
        // Has to come before the hash, which reads it back through number.
        lastNumber.Value = RandomString(NumberLength);
#pragma warning disable CA5351 // the service knows no other
        using var hasher = MD5.Create();
#pragma warning restore CA5351
        return GetMd5Hash(hasher, $"{uid}{number}{Server.Instance?.cryptoKey}");
    }
}
