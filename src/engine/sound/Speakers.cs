using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>Mixes what is heard. Without a device time passes all the same, in silence.</summary>
public static unsafe class Speakers
{
    public const int Rate = 44100;

    internal static readonly Lock Gate = new();
    static readonly List<Voice> Voices = [], Starting = [];
    static readonly Limiter Limiter = new();
    /// <summary>What was cut off fades in the next few moments; else it would click.</summary>
    static readonly float[] Ends = new float[Voice.EndFrames * 2];
    static readonly float[] Heard = new float[1024];
    static int _heardAt;
    static AudioStream _stream;
    static bool _open;

    internal static readonly HashSet<AudioSource> Sources = [];

    /// <summary>Everything stands still, as long as the game is minimised.</summary>
    public static bool Paused { get; set; }

    /// <summary>Looks for a device. None is no error: the game is silent.</summary>
    internal static void Open()
    {
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        Hush();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
            return;
        _stream = Raylib.LoadAudioStream(Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        _open = true;
    }

    /// <summary>On Linux the sound library itself writes forty lines when a machine has no sound card.</summary>
    static void Hush()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void*, int, void*, int, void*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(void* file, int line, void* function, int code, void* format) { }

    internal static void Close()
    {
        if (!_open)
            return;
        _open = false;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    internal static void Start(Voice voice)
    {
        voice.State = VoiceState.Playing;
        if (!Starting.Contains(voice))
            Starting.Add(voice);
    }

    /// <summary>Once a frame: what was started is heard from now on, and each sound follows its source.</summary>
    internal static void Advance()
    {
        Sources.RemoveWhere(static s => !s.Advance());
        lock (Gate)
        {
            if (!_open)
                // Whole samples since the start: after half a day there are more of them than an int holds.
                Mix([], (int)((long)(Time.RealNow * Rate) - (long)((Time.RealNow - Time.RealDelta) * Rate)));
            foreach (var voice in Starting)
            {
                // The same wave ten times is ten times as high; ten others would only be three times as loud.
                voice.Share = 1 / MathF.Sqrt(CountStarting(voice.Clip));
                if (!Voices.Contains(voice))
                    Voices.Add(voice);
            }
            Starting.Clear();
        }
    }

    static int CountStarting(AudioClip? clip)
    {
        var count = 0;
        foreach (var voice in Starting)
            if (voice.Clip == clip)
                count++;
        return count;
    }

    /// <summary>Adds the next moments to the output, left and right by turns. With an empty one only time passes.</summary>
    public static void Mix(Span<float> output, int frames)
    {
        if (Paused)
            return;
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.Mix(output, frames);
            MixEnds(output);
            Voices.RemoveAll(static v => v.State == VoiceState.Stopped);
        }
    }

    static void MixEnds(Span<float> output)
    {
        var length = Math.Min(output.Length, Ends.Length);
        for (var i = 0; i < length; i++)
            output[i] += Ends[i];
        Ends.AsSpan(length).CopyTo(Ends);
        Ends.AsSpan(Ends.Length - length).Clear();
    }

    /// <summary>Lets a sound go that is being cut off. Whoever calls it holds the gate.</summary>
    internal static void LetGo(Voice voice) => voice.AddEnd(Ends);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        output.Clear();
        Mix(output, (int)frames);
        Limiter.Pass(output);
        for (var i = 0; i < output.Length; i += 2)
            Heard[_heardAt++ & Heard.Length - 1] = output[i];
    }

    /// <summary>How strong each band of the left channel is now, from the lowest to the highest; a power of two of them, at most 512.</summary>
    public static void GetSpectrum(Span<float> bands)
    {
        var length = bands.Length * 2;
        Span<float> window = stackalloc float[length];
        var start = _heardAt - length;
        for (var i = 0; i < length; i++)
            window[i] = Heard[start + i & Heard.Length - 1] * (1 - MathF.Abs(2f * i / (length - 1) - 1));
        for (var band = 0; band < bands.Length; band++)
        {
            // One turning pointer for each band; no fast transform is worth its lines for 128 of them.
            var (sin, cos) = MathF.SinCos(MathF.Tau * band / length);
            float x = 1, y = 0, real = 0, imaginary = 0;
            foreach (var sample in window)
            {
                real += sample * x;
                imaginary += sample * y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
            bands[band] = MathF.Sqrt(real * real + imaginary * imaginary) * 2 / length;
        }
    }

    internal static void Reset()
    {
        lock (Gate)
        {
            Voices.Clear();
            Starting.Clear();
            Ends.AsSpan().Clear();
        }
        Sources.Clear();
        Paused = false;
    }
}
