namespace Veylorn;

/// <summary>A rectangle that a row packs into three pairs of digits, in tenths: 301510 is 3 wide, 1.5 deep and lies 1 ahead.</summary>
public readonly record struct AreaCode(float Width, float Depth, float Offset)
{
    public static AreaCode Of(float packed)
    {
        var code = (int)packed;
        return new(MathF.Abs(code / 10000 % 100 * 0.1f), MathF.Abs(code / 100 % 100 * 0.1f), code % 100 * 0.1f);
    }
}
