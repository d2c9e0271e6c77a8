namespace Veylorn.Server;

public sealed record RuneRow(int id, int grade, int type);
public sealed record RuneWeaponRow(int id, int type, int runeMax, int attackMax, int criticalMax, int guardMax);
public sealed record RuneStoneRow(int id, int rarity, int type);

/// <summary>Runes that wait to be set into one weapon of a card.</summary>
/// <param name="evolvedFrom">The card before the evolution that displaced them; null when they were drawn.</param>
public sealed record LooseRunes(long card, int slot, int[] runes, OwnedCard? evolvedFrom);

public sealed partial class Player
{
    public LooseRunes? looseRunes;
}

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, RuneRow> Runes => field ??= Rows<RuneRow>("runelist", "rune_info").ToDictionary(row => row.id);
    public IReadOnlyDictionary<int, RuneStoneRow> RuneStones => field ??= Rows<RuneStoneRow>("weaponlist", "reinforce").ToDictionary(row => row.id);

    public IReadOnlyDictionary<int, RuneWeaponRow> RuneWeapons =>
        field ??= Rows<RuneWeaponRow>("weaponlist", "weaponlist").Where(row => row.runeMax > 0).ToDictionary(row => row.id);
}
