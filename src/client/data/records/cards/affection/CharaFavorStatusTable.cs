namespace Veylorn;

/// <summary>What favor levels add to a character's attack and HP; nothing more comes after level 200.</summary>
public static class CharaFavorStatusTable
{
    static readonly int[] Bonus = Build();

    public static int BonusOf(int level) => Bonus[Math.Clamp(level, 0, Bonus.Length - 1)];

    static int[] Build()
    {
        var bonus = new int[201];
        for (var level = 1; level < bonus.Length; level++)
            bonus[level] = bonus[level - 1] + StepTo((level - 1) % 100 + 1);
        return bonus;
    }

    // The second hundred levels bring what the first did.
    static int StepTo(int level) => level switch
    {
        <= 10 => 10,
        <= 20 => 9,
        <= 30 => 7,
        <= 40 => 6,
        <= 50 => 5,
        <= 68 => 4,
        <= 81 => 3,
        _ => 1,
    };
}
