/*
 * Holds interleaved 16-bit samples in one of two stores, a managed array or a read-only mapping of
 * a file, and hands either out through Samples, so a reader need not know which it is. Read copies
 * the samples out of bytes already in memory, while Open maps the file and leaves them there. Both
 * rely on Wave.Read for the rate, the channels and where the samples lie. A mapped clip keeps its
 * view and a pointer into it until the finalizer gives them back.
 */
using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>A sound or a piece of music: 16-bit samples, from memory or straight from a file.</summary>
public sealed unsafe class AudioClip
{
    readonly short[]? _samples;
    readonly MemoryMappedViewAccessor? _view;
    readonly short* _mapped;
    /// <summary>
    /// Counts the samples of all channels together: 88200 in stereo make 44100 frames.
    /// </summary>
    readonly int _count;

    AudioClip(string name, int rate, int channels, int count) =>
        (Name, Rate, Channels, _count) = (name, rate, channels, count);

    /// <param name="samples">One for each channel, then the next moment's.</param>
    public AudioClip(string name, int rate, int channels, short[] samples) : this(name, rate, channels, samples.Length) => _samples = samples;

    AudioClip(string name, Wave wave, MemoryMappedViewAccessor view) : this(name, wave.Rate, wave.Channels, wave.Length / 2)
    {
        _view = view;
        byte* start = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        // The acquired pointer need not be where the view begins, so PointerOffset is added before
        // the header is skipped.
        _mapped = (short*)(start + view.PointerOffset + wave.Start);
    }

    public string Name { get; }
    public int Rate { get; }
    public int Channels { get; }

    /// <summary>How many moments it has.</summary>
    public int Frames => _count / Channels;

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => (float)Frames / Rate;

    internal ReadOnlySpan<short> Samples => _samples ?? new ReadOnlySpan<short>(_mapped, _count);

    /// <summary>A tenth of a second of nothing.</summary>
    public static AudioClip Silence(string name) => new(name, 8000, 1, new short[800]);

    /// <summary>Takes a WAV file's bytes; null when they are none, or not 16-bit.</summary>
    public static AudioClip? Read(string name, ReadOnlySpan<byte> wav) => Wave.Read(wav) is { } wave
        ? new(name, wave.Rate, wave.Channels, MemoryMarshal.Cast<byte, short>(wav.Slice(wave.Start, wave.Length)).ToArray())
        : null;

    /// <summary>Streams a WAV file: long music is read while it plays. Null when it can't be.</summary>
    public static AudioClip? Open(string name, string path)
    {
        try
        {
            using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
            var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
            var head = new byte[(int)Math.Min(4096, view.Capacity)];
            view.ReadArray(0, head, 0, head.Length);
            // Only the head is parsed, so the data chunk must begin within it; the true file
            // length goes along because the view's capacity can be rounded up to whole pages.
            if (Wave.Read(head, new FileInfo(path).Length) is { } wave)
                return new(name, wave, view);
            view.Dispose();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    ~AudioClip()
    {
        // Null means the samples are in an array, with no pointer to release.
        if (_mapped is null)
            return;
        _view!.SafeMemoryMappedViewHandle.ReleasePointer();
        _view.Dispose();
    }

    readonly record struct Wave(int Rate, int Channels, int Start, int Length)
    {
        public static Wave? Read(ReadOnlySpan<byte> file, long size = 0)
        {
            size = Math.Max(size, file.Length);
            if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
                return null;
            var (rate, channels) = (0, 0);
            for (var at = 12L; at + 8 <= file.Length;)
            {
                var head = file[(int)at..];
                var length = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
                if (head.StartsWith("fmt "u8) && head.Length >= 24)
                {
                    if (BinaryPrimitives.ReadInt16LittleEndian(head[22..]) != 16)
                        return null;
                    (channels, rate) = (BinaryPrimitives.ReadInt16LittleEndian(head[10..]), BinaryPrimitives.ReadInt32LittleEndian(head[12..]));
                }
                else if (head.StartsWith("data"u8))
                {
                    // Cuts to what the file really holds and to whole frames: 4098 bytes in stereo
                    // become 4096.
                    var whole = Math.Min(length, size - at - 8) / Math.Max(1, channels * 2) * channels * 2;
                    // A data chunk that comes before any format chunk finds the rate still 0 and
                    // gives null.
                    return rate > 0 && channels is 1 or 2 ? new(rate, channels, (int)at + 8, (int)Math.Min(whole, int.MaxValue - 1)) : null;
                }
                // Chunks are padded to even length: one of 25 bytes moves on by 34, header
                // included.
                at += 8 + length + (length & 1);
            }
            return null;
        }
    }
}
