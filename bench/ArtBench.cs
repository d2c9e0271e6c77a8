using BenchmarkDotNet.Attributes;
using Veylorn.Art;

namespace Veylorn.Bench;

/// <summary>Draws pictures that nobody has drawn before: a sprite may take 2 ms, a character's card 30, a model 60.</summary>
[ShortRunJob]
public class ArtBench
{
    readonly ArtBook _book = new();
    int _id;

    [Benchmark]
    public Drawing? Button() => _book.FindSprite("Com_Button01_Normal01");

    [Benchmark]
    public Drawing? Icon() => _book.FindSprite("Main_Icon01_Ticket01_01");

    [Benchmark]
    public Drawing Card() => _book.Picture("Card_OrgSize", $"cha_2d_card_{_id++ % 1000:D5}");

    [Benchmark]
    public Model Body() => Models.Body(_book.Recipe(_id++ % 1000));

    [Benchmark]
    public Drawing Town() => _book.Picture("Town", $"TownBG_{_id++ % 100}");
}
