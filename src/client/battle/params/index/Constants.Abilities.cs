namespace Veylorn;

public static partial class Constants
{
    public static ReadOnlySpan<ABILITY_TYPE> ABILITY_TYPE_ENUM_ARRAY => AbilityKinds.All;

    /// <summary>The kind's position among all kinds; negative for a number that is none.</summary>
    public static int AbilityType2FlagIndex(ABILITY_TYPE kind) => AbilityKinds.IndexOf(kind);
    public static ABILITY_TYPE FlagIndex2AbilityType(int index) => AbilityKinds.All[index];
    public static AbilityKinds AbilityType2BitArray(params ReadOnlySpan<ABILITY_TYPE> kinds) => AbilityKinds.Of(kinds);
}
