/*
 * Draws pictures by name through ArtBook and checks which names it knows, that equal names give
 * equal bytes, and how the drawn images look. Tests for sameness compare the encoded File; tests
 * for looks decode it with SkiaSharp and read pixels. No book is shared between tests: each makes
 * its own, with a people function where the drawn person matters and a folder where drawings are
 * kept on disk.
 */
using SkiaSharp;
using Veylorn.Art;

namespace Veylorn.Tests;

public class ArtBookTests
{
    /// <summary>
    /// The first two rows differ only in case, so case must not count. Unknown and empty names give
    /// null here, while Picture returns a file even for a name like "nobody/thought of this".
    /// </summary>
    [Theory]
    [InlineData("Com_Button01_Normal01", true)]
    [InlineData("com_button01_normal01", true)]
    [InlineData("Main_Icon01_2001_02", true)]
    [InlineData("prt_gui_gradenumber_07", true)]
    [InlineData("UNKNOWN", false)]
    [InlineData("CommonMenu_in", false)]
    [InlineData("", false)]
    public void An_atlas_says_which_names_it_holds(string name, bool holds) =>
        Assert.Equal(holds, new ArtBook().FindSprite(name) is not null);

    [Fact]
    public void The_same_name_gives_the_same_bytes_from_any_thread()
    {
        string[] names = ["cha_2d_card_07015", "cha_2d_icon_90001", "TownBG_3", "QI_001234", "nobody/thought of this"];
        // A new book for each name, so that equal bytes can't come from one book remembering its
        // drawing.
        var first = names.Select(name => new ArtBook().Picture("Town", name).File).ToArray();

        var again = names.Concat(names).AsParallel().AsOrdered().Select(name => new ArtBook().Picture("Town", name).File).ToArray();

        // AsOrdered keeps the results in the order of the requests, so the remainder finds the
        // partner: result 7 of ten belongs to name 2, "TownBG_3".
        Assert.All(again.Index(), file => Assert.Equal(first[file.Index % names.Length], file.Item));
    }

    [Fact]
    public void A_second_start_reads_what_the_first_has_drawn_unless_it_was_cut_off()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var drawn = new ArtBook(folder).Picture("Home", "HomeIcon_0001").File;
        // One picture must leave exactly one file, which the loop below overwrites.
        var file = Assert.Single(Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        // Differs from the drawing but has its whole end. Getting these bytes back proves that the
        // file was read and not drawn again.
        byte[] other = [1, 2, 3, .. drawn];
        // The other three rows must be drawn anew: one byte short, empty, and zeros of the right
        // length. The last shows that checking the length alone is not enough.
        foreach (var (kept, read) in new[] { (other, other), (drawn[..^1], drawn), ([], drawn), (new byte[drawn.Length], drawn) })
        {
            File.WriteAllBytes(file, kept);
            Assert.Equal(read, new ArtBook(folder).Picture("Home", "HomeIcon_0001").File);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_only_costs_the_time_to_draw_again()
    {
        // A file in its place refuses everybody, also the administrator.
        var folder = Path.GetTempFileName();
        Assert.Equal(new ArtBook().Picture("Home", "HomeIcon_0001").File, new ArtBook(folder).Picture("Home", "HomeIcon_0001").File);
        File.Delete(folder);
    }

    [Fact]
    public void A_person_keeps_their_face_in_other_clothes()
    {
        // Both people share all but the last number, so face and hair must not depend on it, while
        // clothes must.
        var book = new ArtBook(people: id => new("艾倫", Job.Warrior, Arm.Sword, 1, id == 1 ? 4 : 5));

        Assert.Equal((book.Recipe(1).Face, book.Recipe(1).Hair), (book.Recipe(2).Face, book.Recipe(2).Hair));
        Assert.NotEqual(book.Recipe(1).Clothes, book.Recipe(2).Clothes);
        Assert.NotEqual(book.Picture("", "cha_2d_icon_00001").File, new ArtBook().Picture("", "cha_2d_icon_00001").File);
    }

    [Fact]
    public void Everything_on_the_shelf_can_be_drawn() =>
        Assert.All(Shelf.Pictures.DistinctBy(p => p.Name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9')).AsParallel()
            .Select(picture => new ArtBook().Picture(picture.Folder, picture.Name).File), Assert.NotEmpty);

    [Fact]
    public void Every_sprite_can_be_drawn()
    {
        var book = new ArtBook();
        // One book serves all threads here, so FindSprite has to bear parallel calls.
        Assert.All(ArtBook.SpriteNames("*").AsParallel().Select(name => book.FindSprite(name)), Assert.NotNull);
    }

    [Theory]
    [InlineData("艾倫", false)]
    [InlineData("牧霧狼", true)]
    public void A_mood_takes_the_whole_body(string name, bool isEnemy)
    {
        var book = new ArtBook(people: _ => new(name, Job.Warrior, Arm.Sword, 1, 4, isEnemy));

        // From the shoulders down.
        var bodies = Enumerable.Range(0, 5).Select(mood => SKBitmap.Decode(book.Picture("", $"cha_2d_whole_{mood}00001").File).GetPixelSpan()[(450 * 1024 * 4)..].ToArray()).ToArray();

        // The slices skip 450 rows of 1024 pixels with 4 bytes each. They become text because
        // Distinct would compare arrays by reference and find five in any case.
        Assert.Equal(5, bodies.Select(Convert.ToHexString).Distinct().Count());
    }

    [Theory]
    [InlineData("cha_2d_whole_0000")]
    [InlineData("cha_2d_wholeLong_0000")]
    public void Whole_figures_keep_clear_of_the_upper_and_the_lower_edge(string kind)
    {
        var book = new ArtBook(people: id => new("", (Job)(id % 5), Arm.Sword, 1, 4));

        // The digit completes the name and chooses the job: 7 gives cha_2d_whole_00007 and job 7 %
        // 5 = 2. Ten ids show each job twice.
        Assert.All(Enumerable.Range(0, 10), id =>
        {
            using var picture = SKBitmap.Decode(book.Picture("", kind + id).File);
            // The soft shadow on the ground may run out of it.
            Assert.All(Enumerable.Range(0, picture.Width), x => Assert.True(Math.Max(picture.GetPixel(x, 0).Alpha, picture.GetPixel(x, picture.Height - 1).Alpha) < 128));
        });
    }

    [Fact]
    public void Landmarks_and_the_raids_dragon_have_no_straight_edge_where_their_picture_ends()
    {
        var book = new ArtBook();

        Assert.All(Enumerable.Range(0, 100).Select(kind => book.FindSprite($"map_icon_{kind:D2}")!).Append(book.Picture("", "RaidBanner")), drawing =>
        {
            using var picture = SKBitmap.Decode(drawing.File);
            // For each row the more opaque of its two ends. The top row joins below; the bottom
            // row is not checked.
            var sides = Enumerable.Range(0, picture.Height).Select(y => Math.Max(picture.GetPixel(0, y).Alpha, picture.GetPixel(picture.Width - 1, y).Alpha));
            Assert.InRange(sides.Concat(Enumerable.Range(0, picture.Width).Select(x => picture.GetPixel(x, 0).Alpha)).Max(), 0, 128);
        });
    }
}
