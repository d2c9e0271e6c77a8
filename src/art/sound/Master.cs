using System.Buffers.Binary;

namespace Veylorn.Art;

/// <summary>Brings sounds to an even loudness and into files.</summary>
static class Master
{
    /// <summary>How strong it is on the whole.</summary>
    public static float Loudness(Tape tape) => MathF.Sqrt(Powers(tape).Average());

    /// <summary>How strong its loudest fifth of a second is: the ear takes so long to hear how loud something is.</summary>
    public static float Loudest(Tape tape)
    {
        var powers = Powers(tape);
        return MathF.Sqrt(Enumerable.Range(0, powers.Length).Max(i => powers.Skip(i).Take(4).Sum()) / 4);
    }

    /// <summary>For each twentieth of a second, as the ear weighs it: deep tones count for little, clear ones for more.</summary>
    static float[] Powers(Tape tape)
    {
        const int part = Curve.Rate / 20;
        var powers = new float[(tape.Frames + part - 1) / part];
        float lowLeft = 0, lowRight = 0, brightLeft = 0, brightRight = 0;
        for (var i = 0; i < tape.Frames; i++)
        {
            lowLeft += (tape.Left[i] - lowLeft) * 0.012f;
            lowRight += (tape.Right[i] - lowRight) * 0.012f;
            float left = tape.Left[i] - lowLeft, right = tape.Right[i] - lowRight;
            brightLeft += (left - brightLeft) * 0.2f;
            brightRight += (right - brightRight) * 0.2f;
            left += (left - brightLeft) * 0.5f;
            right += (right - brightRight) * 0.5f;
            powers[i / part] += (left * left + right * right) / (2 * part);
        }
        return powers;
    }

    /// <summary>Peaks bend before they break.</summary>
    static short Sample(float value)
    {
        const float straight = 0.6f, rest = 0.32f;
        var strength = Math.Abs(value);
        if (strength > straight)
            strength = straight + rest * (strength - straight) / (strength - straight + rest);
        return (short)(Math.Min(strength, 1) * 32767 * Math.Sign(value));
    }

    /// <summary>A WAV file with 16 bits for each sample.</summary>
    public static byte[] ToFile(Tape tape, float gain)
    {
        const int head = 44, frame = 4;
        var file = new byte[head + tape.Frames * frame];
        "RIFF"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), file.Length - 8);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 2);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Curve.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), Curve.Rate * frame);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32), frame);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), file.Length - head);
        for (var i = 0; i < tape.Frames; i++)
        {
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(head + i * frame), Sample(tape.Left[i] * gain));
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(head + i * frame + 2), Sample(tape.Right[i] * gain));
        }
        return file;
    }
}
