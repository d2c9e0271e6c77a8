/*
 * Packs ability kinds into 256 bits, so that testing two sets for a common kind takes two ANDs;
 * enum values are first mapped to dense indexes.
 */
namespace Veylorn;

/// <summary>A set of ability kinds, one bit for each.</summary>
public readonly struct AbilityKinds
{
    const int WordBits = 128;

    internal static readonly ABILITY_TYPE[] ABILITY_TYPE_ENUM_ARRAY = Enum.GetValues<ABILITY_TYPE>();
    /// <summary>
    /// Must stay below the enum array, since static fields initialise in text order. Gaps hold
    /// negative numbers: for kinds 0, 5 and 9, entry 5 is 1 and entry 3 is -2.
    /// </summary>
    static readonly short[] Indexes =
        [.. Enumerable.Range(0, (int)ABILITY_TYPE_ENUM_ARRAY[^1] + 1)
            .Select(kind => (short)Array.BinarySearch(ABILITY_TYPE_ENUM_ARRAY, (ABILITY_TYPE)kind))];

    readonly UInt128 _low, _high;

    AbilityKinds(UInt128 low, UInt128 high) => (_low, _high) = (low, high);

    internal static int AbilityType2FlagIndex(ABILITY_TYPE kind) => (uint)kind < Indexes.Length ? Indexes[(int)kind] : -1;

    /// <summary>
    /// Unknown kinds add nothing. Index 130 becomes bit 2 of the high word; indexes above 255 would
    /// not fit.
    /// </summary>
    public static AbilityKinds AbilityType2BitArray(params ReadOnlySpan<ABILITY_TYPE> kinds)
    {
        var set = default(AbilityKinds);
        foreach (var kind in kinds)
            set |= AbilityType2FlagIndex(kind) switch
            {
                < 0 => default,
                < WordBits and var bit => new(UInt128.One << bit, 0),
                var bit => new(0, UInt128.One << (bit - WordBits)),
            };
        return set;
    }

    public static AbilityKinds operator |(AbilityKinds a, AbilityKinds b) => new(a._low | b._low, a._high | b._high);

    public bool Overlaps(in AbilityKinds other) => (_low & other._low) != 0 || (_high & other._high) != 0;
}
