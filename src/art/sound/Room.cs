using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Veylorn.Art;

/// <summary>The air around the players: eight echoes that pass themselves on to each other and grow duller.</summary>
sealed class Room(float size, float seconds)
{
    const int Lines = 8, Frames = 4096;
    static readonly int[] Lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    /// <param name="isRound">The tape repeats, so its end is already in the air at its start.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public unsafe void Fill(Tape tape, float wet, bool isRound)
    {
        int* length = stackalloc int[Lines];
        float* losses = stackalloc float[Lines];
        for (var line = 0; line < Lines; line++)
        {
            length[line] = Math.Min(Frames, (int)(Lengths[line] * size));
            losses[line] = Curve.Exp2(-9.966 * length[line] / (seconds * Curve.Rate));
        }
        Vector128<float> lossA = Vector128.Load(losses), lossB = Vector128.Load(losses + 4), dullA = default, dullB = default;
        var low = 0f;
        // All lines are written side by side, and each is read as many frames later as it is long.
        fixed (float* air = new float[Frames * Lines], left = tape.Left, right = tape.Right)
            for (var i = isRound ? -Math.Min(tape.Frames, (int)(seconds * Curve.Rate)) : 0; i < tape.Frames; i++)
            {
                var frame = i < 0 ? tape.Frames + i : i;
                float l = left[frame], r = right[frame];
                // Deep sounds would only make it muddy.
                low += (l + r - low) * 0.03f;
                var heardA = Heard(air, length, i, 0);
                var heardB = Heard(air, length, i, 4);
                dullA += (heardA - dullA) * 0.55f;
                dullB += (heardB - dullB) * 0.55f;
                // Every lane gets the same sum, added in the same order on every machine.
                var sum = dullA + dullB;
                sum += Vector128.Shuffle(sum, Vector128.Create(2, 3, 0, 1));
                sum += Vector128.Shuffle(sum, Vector128.Create(1, 0, 3, 2));
                sum *= 2f / Lines;
                var fresh = Vector128.Create(l, r, l, r) - Vector128.Create(low * 0.5f);
                var now = air + (i & Frames - 1) * Lines;
                ((dullA - sum) * lossA + fresh).Store(now);
                ((dullB - sum) * lossB + fresh).Store(now + 4);
                if (i < 0)
                    continue;
                var echo = heardA - heardB;
                left[i] = l + wet * (echo[0] + echo[2]);
                right[i] = r + wet * (echo[1] + echo[3]);
            }
    }

    /// <summary>What comes out of four lines now.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static unsafe Vector128<float> Heard(float* air, int* length, int now, int line) => Vector128.Create(
        air[(now - length[line] & Frames - 1) * Lines + line],
        air[(now - length[line + 1] & Frames - 1) * Lines + line + 1],
        air[(now - length[line + 2] & Frames - 1) * Lines + line + 2],
        air[(now - length[line + 3] & Frames - 1) * Lines + line + 3]);
}
