/*
 * Checks that the desktop program returns 1 when it can't have the file "running" in its data
 * folder, once because another handle holds it and once because it can't be written. Both tests
 * hand a fresh temporary folder over with --data and delete it at their end; the second also reads
 * what was said on the error stream.
 */
namespace Veylorn.Tests;

public sealed class SecondGameTests
{
    [Fact]
    public void Two_games_never_share_the_players_files()
    {
        var folder = Directory.CreateTempSubdirectory("veylorn-test").FullName;
        using (new FileStream(Path.Combine(folder, "running"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(1, Desktop.Program.Main(["--data", folder]));
            // The held file is still the one entry, so a refused start has put nothing of its own
            // into the folder.
            Assert.Single(Directory.GetFileSystemEntries(folder));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A program can't be written while it runs, as nothing can on a disk that is only read.</summary>
    [Fact]
    public void A_disk_that_cannot_be_written_is_not_taken_for_a_running_game()
    {
        var folder = Directory.CreateTempSubdirectory("veylorn-test").FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "running"), Environment.ProcessPath!);
        var (console, said) = (Console.Error, new StringWriter());
        Console.SetError(said);
        try
        {
            Assert.Equal(1, Desktop.Program.Main(["--data", folder]));
        }
        finally
        {
            Console.SetError(console);
        }
        Assert.Contains("can't be kept", said.ToString());
        Directory.Delete(folder, recursive: true);
    }
}
