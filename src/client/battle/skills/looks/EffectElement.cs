namespace Veylorn;

/// <summary>What an element does to an effect: its colours from the heart to the rim, and the motes that it throws.</summary>
/// <param name="Lift">How its motes rise, or fall when below 0.</param>
sealed record EffectElement(Color Core, Color Main, Color Deep, string Mote, float Lift, float Spin)
{
    public static readonly EffectElement
        Plain = Of("FFFDF0", "FFD34D", "F08A24", "star", -2, 200),
        Arcane = Of("FBF0FF", "C58BFF", "7C4DE0", "star", 1, 200),
        Fire = Of("FFF3A6", "FF8A2B", "E0332B", "flame", 5, 0),
        Ice = Of("FFFFFF", "8FE0FF", "3D86F0", "shard", -7, 260),
        Poison = Of("F6D9FF", "CB62E8", "7F2FB5", "bubble", 2.5f, 0),
        Slow = Of("F4FFD6", "A5DB4A", "3E9A62", "swirl", 0, 120),
        Dark = Of("D9B8FF", "5B3A9E", "231645", "wisp", 1.5f, 320),
        Life = Of("F4FFE8", "7DF08C", "2FB36A", "plus", 2, 0),
        Steel = Of("FFFFFF", "BFE3FF", "5C95E8", "star", 0, 160),
        Earth = Of("F6E4BD", "C9A26B", "8A623C", "chunk", -12, 300);

    static readonly (string Word, EffectElement Element)[] Words =
        [("Dark", Dark), ("Blind", Dark), ("Slow", Slow), ("Green", Slow), ("Poison", Poison), ("Purple", Poison), ("Ice", Ice), ("Fire", Fire)];

    /// <summary>The element that an effect's name tells; null when it tells none.</summary>
    public static EffectElement? In(string name) => Array.Find(Words, known => name.Contains(known.Word, StringComparison.Ordinal)).Element;

    static EffectElement Of(string core, string main, string deep, string mote, float lift, float spin) =>
        new(Color.Parse(core), Color.Parse(main), Color.Parse(deep), mote, lift, spin);
}
