namespace Veylorn;

/// <summary>The runes, and the draw that waits for the player.</summary>
public sealed partial class daRune
{
    public enum RuneType { Invalid, AttackType, StaminaType, CriticalType, HealType, SpecialType, Max }

    public enum Grade { Grade_SP = -1, Grade_1, Grade_2, Grade_3, Grade_4, Grade_5 }

    public enum SetResultType { Invalid = -1, Ok, MultiSp }

    /// <summary>How the rune-set screen places its cursor first.</summary>
    public enum RuneSelectPattern { A, B, C }

    public const string RuneName = "刻印";

    /// <summary>An empty slot in a list of rune ids.</summary>
    public const int InvalidRuneId = -1;
    public const int InvalidSlotIndex = -1;
    public const int RuneSlotNumMax = 5;

    /// <summary>Special runes that one weapon may carry.</summary>
    public const int SpecialRuneNumMax = 1;

    public const string WebURLRuneDetail = "help/about_rune.html";
    public const string WebURLRuneReleaseDetail = "help/about_rune_weapon.html";
    public const string WebURLRuneReleaseDetailTitle = "HELP";
    public const string ReadRuneReleaseDialogPlayerPrefsWord = "ReadRuneReleaseDialogPlayerPrefs";

    public static RuneSelectPattern _runeSelectPattern;

    readonly MasterList<RuneData> _runes = new(rune => rune.Id);

    public RuneCompose compose { get; } = new();

    public void ClearMaster() => _runes.Clear();

    /// <summary>Of two runes with one id the first counts.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _runes.Publish(Json.ReadRows<RuneData>(dic, "rune_info")?.DistinctBy(rune => rune.Id).ToArray());

    public RuneData? GetRuneData(int runeId) => runeId == InvalidRuneId ? null : _runes.Find(runeId);

    /// <summary>Whether a weapon can carry these runes together. A null weapon is not asked for its slots.</summary>
    public static SetResultType CheckCombination(weaponParameter? weaponparameter, IEnumerable<int> runeIds)
    {
        int[] ids = [.. runeIds.Where(id => id != InvalidRuneId)];
        if (weaponparameter?.runeMax < ids.Length)
        {
            DebugUtils.LogError(weaponparameter.runeMax == 0
                ? $"Weapon has no slot, but set some runes.  weaponId:{weaponparameter.id} runes:{ids.Length}"
                : $"Rune number is over by Weapons slot number.  weaponId:{weaponparameter.id} runes:{ids.Length}");
            return SetResultType.Invalid;
        }

        var specials = 0;
        foreach (var id in ids)
        {
            if (DataManager.rune.GetRuneData(id) is not { } rune)
            {
                DebugUtils.LogError($"Rune data is not found.  runeId:{id}");
                return SetResultType.Invalid;
            }
            if (rune.Type == RuneType.SpecialType)
            {
                specials++;
                if (specials > SpecialRuneNumMax)
                    return SetResultType.MultiSp;
            }
        }
        return SetResultType.Ok;
    }

    /// <summary>The first rune weapon comes with a notice, until the player has read it.</summary>
    public static bool IsNeedRuneReleaseDialog(int weaponId) =>
        DataManager.weapon.get(weaponId)?.IsRuneWeapon() == true && !IsRuneReleaseDialogPlayerPrefs();

    public static bool IsRuneReleaseDialogPlayerPrefs() => LocalSettings.GetInt(ReadRuneReleaseDialogPlayerPrefsWord) != 0;
    public static void SaveRuneReleaseDialogPlayerPrefs() => LocalSettings.Set(ReadRuneReleaseDialogPlayerPrefsWord, 1);
    public static void ClearRuneReleaseDialogPlayerPrefs() => LocalSettings.Delete(ReadRuneReleaseDialogPlayerPrefsWord);
}
