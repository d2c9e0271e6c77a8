/*
 * Keeps one party index per kind of battle in the local settings, under a key built from the
 * kind's name. Loading tries the kind's own key, then related kinds, then Normal and its old key,
 * and Read replaces an index out of range by 0. The overloads with a BattleType convert it and
 * pass it on.
 */
using static Veylorn.ClientData;

namespace Veylorn;

/// <summary>Remembers on the device which party the player last took into each kind of battle.</summary>
public static class SelectedPartyIndexManager
{
    /// <summary>
    /// Invalid and Max bound the range checks and the loop in DeleteAll, so a new kind belongs
    /// between them.
    /// </summary>
    public enum Type { Invalid = -1, Normal, Tower, Uzu, TotalWar, Raid, RaidAnger, Cover, MopUpA, MopUpB, Max }

    /// <summary>Earlier versions wrote these; they are only read.</summary>
    public const string OldPrefsNormalName = "BattlePartyIdx", OldPrefsTowerName = "TowerBattlePartyIdx";

    /// <summary>
    /// The member's name is part of the key, as in BattlePartyIndex_Raid, so renaming a member
    /// loses what players have saved.
    /// </summary>
    public static string GetPrefsName(Type type) => $"BattlePartyIndex_{type}";

    public static Type ConvertType(BattleType battleType) => battleType switch
    {
        BattleType.None or BattleType.Normal => Type.Normal,
        BattleType.Raid => Type.Raid,
        BattleType.RaidAnger => Type.RaidAnger,
        BattleType.Touha => Type.Cover,
        BattleType.Totalwar => Type.TotalWar,
        BattleType.Uzu => Type.Uzu,
        BattleType.Tower => Type.Tower,
        BattleType.MopUpA => Type.MopUpA,
        BattleType.MopUpB => Type.MopUpB,
        _ => Type.Invalid,
    };

    /// <summary>
    /// RaidAnger without an entry tries Raid, then Normal, then the old key. The two mop-up kinds
    /// ask each other once; isStop keeps that from going round forever and leads on to Normal.
    /// </summary>
    public static int LoadSavedPartyIndex(BattleType battleType) => LoadSavedPartyIndex(ConvertType(battleType));

    /// <summary>A kind that was never fought takes the party of a related one.</summary>
    /// <param name="isStop">The other mop-up battle has been tried.</param>
    public static int LoadSavedPartyIndex(Type type, bool isStop = false) => type switch
    {
        _ when LocalSettings.Has(GetPrefsName(type)) => Read(GetPrefsName(type)),
        Type.Normal => Read(OldPrefsNormalName),
        Type.Tower => Read(OldPrefsTowerName),
        Type.RaidAnger => LoadSavedPartyIndex(Type.Raid),
        Type.MopUpA when !isStop => LoadSavedPartyIndex(Type.MopUpB, isStop: true),
        Type.MopUpB when !isStop => LoadSavedPartyIndex(Type.MopUpA, isStop: true),
        > Type.Invalid and < Type.Max => LoadSavedPartyIndex(Type.Normal),
        _ => 0,
    };

    public static void SavePartyIndex(BattleType battleType, int partyIndex) => SavePartyIndex(ConvertType(battleType), partyIndex);

    /// <summary>
    /// A negative index is logged and the stored one stays.
    /// </summary>
    public static void SavePartyIndex(Type type, int partyIndex)
    {
        if (partyIndex >= 0)
            LocalSettings.Set(GetPrefsName(type), partyIndex);
        else
            DebugUtils.LogError($"保存しようとしているPartyIndexが不正です [{type}]partyIndex={partyIndex}");
    }

    public static void Delete(Type type) => LocalSettings.Delete(GetPrefsName(type));

    public static void DeleteAll()
    {
        // Starts at Invalid because saving can write a key for that kind too.
        for (var type = Type.Invalid; type < Type.Max; type++)
            Delete(type);
        LocalSettings.Delete(OldPrefsNormalName);
        LocalSettings.Delete(OldPrefsTowerName);
    }

    /// <summary>
    /// Accepts 0 to 19.
    /// </summary>
    static int Read(string key) => LocalSettings.GetInt(key) is >= 0 and < PartyManager._maxPartySetNum and var index ? index : 0;
}
