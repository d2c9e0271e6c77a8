/*
 * Checks how ContentHost makes, keeps and repairs files.json, its list of hashes, and what it does
 * when closed halfway. Two small bundle sources stand behind it, one quick and one that can be
 * held up. List opens a new host over the same folder each time, so a later host meets the file
 * that an earlier one left.
 */
using System.Text;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class ContentHostTests : IDisposable
{
    sealed class TwoPictures : IBundleSource
    {
        public string Version => "1";
        public IReadOnlyCollection<string> Files => ["Bdl21_And/Banner/sale.bdl", "Bdl21_And/Card_Icon/face.bdl"];
        public byte[] Make(string path) => Encoding.UTF8.GetBytes(path);
    }

    /// <summary>
    /// Files 00 to 49 are made at once and 50 to 99 wait at the gate, so the share stays at one
    /// half until the test opens it.
    /// </summary>
    sealed class SlowPainter(ManualResetEventSlim gate) : IBundleSource
    {
        public string Version => "1";
        public IReadOnlyCollection<string> Files => [.. Enumerable.Range(0, 100).Select(i => $"Bdl21_And/Town/{i:D2}.bdl")];

        public byte[] Make(string path)
        {
            if (string.CompareOrdinal(path, "Bdl21_And/Town/50.bdl") >= 0)
                gate.Wait();
            return [1];
        }
    }

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>The game refuses every picture whose hash it finds wrong, and would go on without it.</summary>
    [Fact]
    public async Task A_damaged_list_of_hashes_is_made_anew()
    {
        var sound = await List();
        var file = Directory.GetFiles(_folder).Single();
        var kept = File.ReadAllBytes(file);
        // Nothing, half the file, zeros of the right length, and readable text in which only one
        // letter of a path differs: neither the length nor the form alone gives all of them away.
        foreach (var damaged in new[] { [], kept[..(kept.Length / 2)], new byte[kept.Length], Altered(kept) })
        {
            File.WriteAllBytes(file, damaged);
            Assert.Equal(sound, await List());
            Assert.Equal(kept, File.ReadAllBytes(file));
        }

        static byte[] Altered(byte[] list) => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(list).Replace("Card_Icon", "Card_icon"));
    }

    [Fact]
    public async Task It_tells_how_far_it_is_and_who_waits_for_the_list_when_it_closes_gets_an_answer()
    {
        using var gate = new ManualResetEventSlim();
        var host = new ContentHost(new SlowPainter(gate), _folder, listsHashes: true);
        var list = host.Get("Bdl21_And/files.json");
        Assert.True(SpinWait.SpinUntil(() => host.PreparedShare >= 0.5f, TimeSpan.FromSeconds(30)));
        Assert.True(host.PreparedShare < 1);
        Assert.False(list.IsCompleted);

        // Closes on a thread of its own, because Dispose may have to wait for pictures that are
        // held at the gate, and this thread opens it.
        var closing = new Thread(host.Dispose);
        closing.Start();
        gate.Set();

        Assert.True(closing.Join(TimeSpan.FromSeconds(30)));
        Assert.NotNull(await list);
    }

    async Task<string> List()
    {
        using var host = new ContentHost(new TwoPictures(), _folder, listsHashes: true);
        return Encoding.UTF8.GetString((await host.Get("Bdl21_And/files.json"))!);
    }
}
