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
            Assert.Single(Directory.GetFileSystemEntries(folder));
        }
        Directory.Delete(folder, recursive: true);
    }
}
