/*
 * Saves settings to a real file in a temporary folder and opens them again to see what survives
 * damage, a lock or a missing file. The constructor runs before each test and leaves one saved
 * state; LocalSettings is static, so opening it again stands for a restart, and Dispose has to
 * detach it before the folder goes. Log messages are collected because the tests also count the
 * errors that a recovery reports.
 */
namespace Veylorn.Tests;

/// <summary>The player's identity lies in there: losing it loses the account.</summary>
public sealed class LocalSettingsTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn-test").FullName;
    readonly List<string> _errors = [];

    /// <summary>
    /// The folder "new" does not exist at first, so the settings have to create it. The property
    /// hides System.IO.File, which is why that is written in full.
    /// </summary>
    string File => Path.Combine(_folder, "new", "settings.json");

    public LocalSettingsTests()
    {
        Log.Written += Note;
        LocalSettings.Open(File);
        LocalSettings.Set("id", "密碼 \"7\"");
        LocalSettings.Set("volume", 0.3f);
        LocalSettings.Save();
    }

    public void Dispose()
    {
        Log.Written -= Note;
        LocalSettings.Open(null);
        Directory.Delete(_folder, recursive: true);
    }

    void Note(string message, string detail) => _errors.Add(message);

    [Fact]
    public void Values_outlive_the_game_and_only_their_owner_reads_them()
    {
        LocalSettings.Set("unsaved", 1);
        LocalSettings.Open(File);
        Assert.Equal(("密碼 \"7\"", 0.3f, 0), (LocalSettings.GetText("id"), LocalSettings.GetFloat("volume"), LocalSettings.GetInt("unsaved")));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));

        LocalSettings.DeleteAll();
        LocalSettings.Save();
        LocalSettings.Open(File);
        Assert.False(LocalSettings.Has("id"));
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_play_goes_on()
    {
        // Only one save has been made, so there is no earlier file to fall back on and the
        // caller's default is returned.
        System.IO.File.WriteAllText(File, "{\"id\":\"7");
        LocalSettings.Open(File);
        Assert.Equal("new", LocalSettings.GetText("id", "new"));
        Assert.Equal("{\"id\":\"7", System.IO.File.ReadAllText(File + ".damaged"));
        Assert.Single(_errors);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"id\":\"7")]
    [InlineData("\0\0\0\0")]
    [InlineData("null")]
    [InlineData(null)]
    public void In_place_of_a_damaged_file_the_one_before_it_comes_back(string? damage)
    {
        // This second save makes the constructor's file the previous one, so 0.3 must come back
        // and not 0.5. With null the file is missing, which is logged as well but leaves nothing
        // to set aside.
        LocalSettings.Set("volume", 0.5f);
        LocalSettings.Save();
        System.IO.File.Delete(File);
        if (damage is not null)
            System.IO.File.WriteAllText(File, damage);
        LocalSettings.Open(File);
        Assert.Equal(("密碼 \"7\"", 0.3f), (LocalSettings.GetText("id"), LocalSettings.GetFloat("volume")));
        Assert.Equal(damage is not null, System.IO.File.Exists(File + ".damaged"));

        // It is whole again at once, not only after the next change.
        LocalSettings.Save();
        // With the backup gone, the id can come only from the main file.
        System.IO.File.Delete(File + ".backup");
        LocalSettings.Open(File);
        Assert.True(LocalSettings.Has("id"));
        Assert.Single(_errors);
    }

    [Fact]
    public void A_file_that_is_in_use_is_no_new_player()
    {
        // Being locked must raise an error: taken for a missing file, it would yield settings
        // without an id.
        using (new FileStream(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<InvalidOperationException>(() => LocalSettings.Open(File));
        LocalSettings.Open(File);
        Assert.True(LocalSettings.Has("id"));
    }
}
