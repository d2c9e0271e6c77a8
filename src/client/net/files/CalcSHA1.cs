using System.Security.Cryptography;

namespace Veylorn;

/// <summary>The digests by which the server's file lists name the content of files: 40 lower-case hexadecimal digits.</summary>
public static class CalcSHA1
{
    public static string CheckData(ReadOnlySpan<byte> data) => StringUtil.ToHex(SHA1.HashData(data));

    /// <summary>None when there is no such file.</summary>
    public static string? CheckFile(string path)
    {
        if (!File.Exists(path))
            return null;
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA1.HashData(file));
    }
}
