using BenchmarkDotNet.Attributes;
using Veylorn.Art;

namespace Veylorn.Bench;

/// <summary>Makes sounds that nobody has made before: an effect may take 20 ms, a piece of music a second.</summary>
[ShortRunJob]
public class SoundBench
{
    readonly SoundBook _book = new();

    [Benchmark]
    public byte[]? Touch() => _book.Find("SE_TOUCH");

    [Benchmark]
    public byte[]? Blow() => _book.Find("SE_HISSATSU_HIT_01");

    [Benchmark]
    public byte[]? Voice() => _book.Find("VOICE_07015_1");

    [Benchmark]
    public byte[]? Music() => _book.Find("BGM_TITLE_QX4");
}
