/*
 * Tests the MD5 helpers and the signature sent along with requests.
 */
using System.Security.Cryptography;

namespace Ferrowind.Tests;

public sealed class CryptographyTests
{
    [Fact]
    public void The_service_can_check_who_asks_it()
    {
        using var player = new Player();
#pragma warning disable CA5351 // the service knows no other
        using var hasher = MD5.Create();
#pragma warning restore CA5351
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", Cryptography.GetMd5Hash(hasher, ""));
        // The hash is given in capitals, so the comparison must ignore case.
        Assert.True(Cryptography.VerifyMd5Hash(hasher, "abc", "900150983CD24FB0D6963F7D28E17F72"));

        new SceneObject("Service").Add<Server>(service => service.cryptoKey = "key");
        string signature = Cryptography.GenerateMD5("Fox");
        Assert.Matches("^[A-Z0-9]{10}$", Cryptography.number);
        // The signature covers text, number and key in this order; the number must be read after
        // GenerateMD5.
        Assert.True(Cryptography.VerifyMd5Hash(hasher, $"Fox{Cryptography.number}key", signature));
    }
}
