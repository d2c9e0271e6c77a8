/*
 * Checks the decoding of scrambled pictures and the SHA-1 digests of bytes and files against known
 * results.
 */
namespace Veylorn.Tests;

public class DownloadedFileTests
{
    /// <summary>
    /// An empty picture is not a failure: four zero bytes alone give one, whereas a single byte, or
    /// two bytes after the first four, give null.
    /// </summary>
    [Theory]
    [InlineData("02050300 12345678 0000ABCD", "48D159E0ABCD")]
    [InlineData("00280000 01000000", "00000001")]
    [InlineData("03070100 12345678 9ABCDEF0", "12345678BCDEF0")]
    [InlineData("00000000", "")]
    [InlineData("01000000", null)]
    [InlineData("04000000 12345678", null)]
    [InlineData("00000000 1234", null)]
    [InlineData("00", null)]
    public void Scrambled_pictures(string file, string? picture) =>
        Assert.Equal(picture, ServerProvider.DecodeRotData(Convert.FromHexString(file.Replace(" ", ""))) is { } bytes ? Convert.ToHexString(bytes) : null);

    [Fact]
    public void Digests_as_the_file_lists_write_them()
    {
        // The digest must be in small hexadecimal letters. A file that does not exist gives null
        // instead of an exception.
        Assert.Equal("a9993e364706816aba3e25717850c26c9cd0d89d", CalcSHA1.CheckData("abc"u8));
        Assert.Null(CalcSHA1.CheckFile("/no/such/file"));
    }
}
