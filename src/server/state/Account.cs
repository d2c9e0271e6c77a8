using System.Security.Cryptography;

namespace Veylorn.Server;

/// <summary>By what a player moves to another device: an id from the server, a password of the player's, and until when it holds.</summary>
public sealed record Account(int Uid, string? Id, string? Password, int PasswordUntil, int DeleteAt)
{
    const int SaltLength = 16, HashLength = 32, Rounds = 100_000;

    public bool IsOver(int now) => DeleteAt > 0 && DeleteAt <= now;

    public static string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return Convert.ToHexString([.. salt, .. Derive(password, salt)]);
    }

    public bool IsPassword(string password)
    {
        if (Password is null)
            return false;
        var stored = Convert.FromHexString(Password);
        return CryptographicOperations.FixedTimeEquals(stored.AsSpan(SaltLength), Derive(password, stored[..SaltLength]));
    }

    static byte[] Derive(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashLength);
}
