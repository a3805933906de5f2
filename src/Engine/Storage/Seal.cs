using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Ferrowind.Engine.Storage;

/// Encrypts saved values. A sealed value opens only with its password and under its own name.
static class Seal
{
    const int SaltSize = 16, NonceSize = 12, TagSize = 16, KeySize = 32, Rounds = 100_000;

    /// Deriving a key is slow on purpose: it is done once, whatever number of values and worlds use it.
    static readonly ConcurrentDictionary<(string Password, string Salt), byte[]> Keys = new();
    static readonly ConcurrentDictionary<string, byte[]> SaltInUse = new();

    public static byte[] Close(byte[] value, string name, string password)
    {
        byte[] salt = SaltInUse.GetOrAdd(password, _ => RandomNumberGenerator.GetBytes(SaltSize)), nonce = RandomNumberGenerator.GetBytes(NonceSize);
        byte[] tag = new byte[TagSize], hidden = new byte[value.Length];
        using var aes = new AesGcm(Key(password, salt), TagSize);
        aes.Encrypt(nonce, value, hidden, tag, Encoding.UTF8.GetBytes(name));
        return [.. salt, .. nonce, .. tag, .. hidden];
    }

    /// Throws when the value was changed, belongs to another name or has another password.
    public static byte[] Open(byte[] closed, string name, string password)
    {
        const int nonceEnd = SaltSize + NonceSize, tagEnd = nonceEnd + TagSize;
        byte[] salt = closed[..SaltSize], hidden = closed[tagEnd..], value = new byte[hidden.Length];
        using var aes = new AesGcm(Key(password, salt), TagSize);
        aes.Decrypt(closed[SaltSize..nonceEnd], hidden, closed[nonceEnd..tagEnd], value, Encoding.UTF8.GetBytes(name));
        SaltInUse.TryAdd(password, salt);
        return value;
    }

    static byte[] Key(string password, byte[] salt) => Keys.GetOrAdd((password, Convert.ToHexString(salt)),
        _ => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, KeySize));
}
