namespace Veylorn.Art;

/// <summary>The few functions that sound is made of, from plain arithmetic: a machine's own differ in their last digits.</summary>
static class Curve
{
    public const int Rate = 44100;
    const int Steps = 4096;

    static readonly float[] Turn = MakeTurn();

    /// <param name="turns">1 is a whole turn.</param>
    public static float Sine(double turns)
    {
        var at = (turns - Math.Floor(turns)) * Steps;
        var step = (int)at;
        return Turn[step] + (Turn[step + 1] - Turn[step]) * (float)(at - step);
    }

    /// <summary>2 to that power.</summary>
    public static float Exp2(double power)
    {
        if (power < -120)
            return 0;
        var whole = Math.Floor(power);
        double x = (power - whole) * 0.693147180559945309, sum = 1, term = 1;
        for (var n = 1; n < 14; n++)
            sum += term *= x / n;
        return (float)(sum * BitConverter.Int64BitsToDouble((long)(whole + 1023) << 52));
    }

    /// <summary>The power of 2 that gives a value, as exact as pitches need it.</summary>
    public static float Log2(float value)
    {
        var (power, part) = (0f, 0.5f);
        for (; value >= 2; value /= 2)
            power++;
        for (; value < 1; value *= 2)
            power--;
        for (var i = 0; i < 20; i++, part /= 2)
            if ((value *= value) >= 2)
                (power, value) = (power + part, value / 2);
        return power;
    }

    /// <summary>The pitch of a key; 69 is the a of 440 hertz, 60 the middle c.</summary>
    public static float Hertz(float key) => 440 * Exp2((key - 69) / 12);

    /// <summary>What a sample is multiplied with, so that a thousandth is left after so many seconds.</summary>
    public static float Fall(float seconds) => Exp2(-9.966 / (Math.Max(seconds, 1e-4) * Rate));

    static float[] MakeTurn()
    {
        var turn = new float[Steps + 2];
        for (var i = 0; i < turn.Length; i++)
        {
            var x = (i % Steps - (i % Steps > Steps / 2 ? Steps : 0)) * Math.Tau / Steps;
            double sum = x, term = x;
            for (var n = 2; n < 28; n += 2)
                sum += term *= -x * x / (n * (n + 1));
            turn[i] = (float)sum;
        }
        return turn;
    }
}

/// <summary>The same noise each time, from a seed.</summary>
struct Noise(int seed)
{
    uint _state = (uint)seed * 2654435761 | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
