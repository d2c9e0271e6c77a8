/*
 * Removes fields from freshly parsed master tables when they hold their record's starting value.
 * Each public method takes the root dictionary of one table and changes its rows in place, naming
 * the sections and pairing each default with a space-separated list of keys. Rows finds a
 * section's list, Prune walks rules, keys and rows, and IsDefault decides whether the held value
 * equals the default across JSON types. A default here must stay equal to what the record starts
 * with, because a pruned field comes back as whatever the record holds.
 */
namespace Veylorn;

// A fresh table loses the fields whose value is what its record starts with anyway, before it goes to the device:
// the file is smaller, and later starts read less. The defaults here are the records' own.
public sealed partial class DataAccessor
{
    /// <summary>
    /// A row that has the key is_enemy, whatever its value, loses its title even when that holds
    /// text. Other rows lose only an empty title, through the rules that follow the loop. Rows
    /// ahead of a damaged one are already changed when the cast throws.
    /// </summary>
    public static void deleteDefaultData_CharaInfo(Dictionary<string, object?> table)
    {
        // A damaged character table is no good at all: the cast throws, and the table is not kept.
        foreach (var row in Rows(table, "charainfo").Cast<Dictionary<string, object?>>())
            if (row.ContainsKey("is_enemy"))
                row.Remove("title");
        // The type of each default picks the comparison in IsDefault, so 0, 0f, 0L and false are
        // kept as separate rules. A weaponid of -1 goes while 0 stays, and null stays too, because
        // null counts as 0 and not as -1.
        Prune(table, "charainfo",
            ("", "title modelname spmotname chargemotion str0 str1 str2 str3 str4 str5 dsptext"),
            (0, "growth exp_type gender jobtype movetype battletype hpflag master_flag iparam0 iparam1 pattern0 pattern1 pattern2 pattern3 pattern4 pattern5 pattern6 pattern7 pattern8"),
            (0, "fd_autoskill d_autoskill weakflag defbonus effectid place atknumber CRInumber sup1 sup2 buddyId denju_to denju_from denju_id s_ability isv2 v_motionid d_voice l1_voice l2_voice"),
            (-1, "weaponid weaponid2 ring"),
            (0f, "skillparam0 skillparam1 skillparam2 skillparam3 skillparam4 skillparam5 skillparam6 skillparam7 skillparam8 skillparam9"),
            (0f, "firstautoskill autoskill critical guard charge revision CRIrevision hp_offset"),
            (1f, "defphysics defmagic"),
            (0.7f, "atkrange bodyrange"),
            (0.8f, "modelscale"),
            (0L, "skillflag attackflag Aparam"),
            (false, "meet_chara disp_quest"));
        // Only ring is pruned here; a 0 is a real value and survives.
        Prune(table, "chararein", (-1, "ring"));
        Prune(table, "charalb", (-1, "ring"), (0, "cid1 cid2 cid3 cid4 cid5 cid6 cid7 cid8 cid9 cid10"));
    }

    public static void deleteDefaultData_WeaponList(Dictionary<string, object?> table)
    {
        // The cast to int is needed: a boxed enum does not match the int patterns in IsDefault, so
        // a numeric equip_type would never be found equal. A rank of 1 goes, a rank of 0 or null
        // stays.
        Prune(table, "weaponlist", ("", "name model"), (1, "rank"), (0, "type skill"), ((int)JOB_TYPE.ALMIGHTY, "equip_type"));
        Prune(table, "evolve", ("", "profile"), (1, "rank_limit"), (-1, "ring"));
        Prune(table, "reinforce", (-1, "ring"));
    }

    /// <summary>
    /// A param0 that was parsed as the integer 0 still matches 0f, since IsDefault compares as
    /// floats once either side is one.
    /// </summary>
    public static void deleteDefaultData_SkillList(Dictionary<string, object?> table) =>
        Prune(table, "skilllist",
            ("", "name text str0 str1 str2 str3 str4 str5"),
            (0f, "param0 param1 param2 param3 param4 param5 param6 param7 param8 param9"),
            (0, "iParam0 iParam1 flag0_0 flag0_1 flag1_0 flag1_1 icon_type"));

    public static void deleteDefaultData_QuestData(Dictionary<string, object?> table)
    {
        // This section nests its rows one level deeper, in a list per type, so each inner list is
        // pruned by itself. Entries that are not lists are skipped.
        foreach (var type in Rows(table, "questdigest").OfType<List<object?>>())
            Prune(type,
                (0, "kind kind_prm place_id stamina chapter_step step from to wave_cnt casino_coin sort hero story episode chapter pickup_character"),
                ("", "icon"),
                (false, "is_infinite disable_continue is_casino pickup v3 is_sp_party"));
    }

    public static void deleteDefaultData_MissionData(Dictionary<string, object?> table) =>
        Prune(table, "missionlist", (0, "type start_time end_time"), (1, "max_num"), ("", "help sub_id"));

    public static void deleteDefaultData_BossInfo(Dictionary<string, object?> table)
    {
        // Both boss lists sit inside a dictionary of their own. When it is missing or null there
        // is nothing to prune; a value of another type makes the cast throw.
        if ((Dictionary<string, object?>?)table.GetValueOrDefault("bossinfo") is not { } boss)
            return;
        Prune(boss, "bosspattern",
            (0, "hpstart hpend skillid0 skillid1 skillid2 skillid3 skillid4 skillid5 skillid6 priority limit bgf mns mne chs che scost voice flag tid"),
            ("", "sname stext sinfo"),
            (0f, "posp pose"));
        Prune(boss, "bossskill",
            (0f, "skillparam0 skillparam1 skillparam2 skillparam3 skillparam4 skillparam5 skillparam6 skillparam7 skillparam8 skillparam9 charge atkspeed"),
            (0L, "skillflag skillflag1"),
            (0, "skillflag0_0 skillflag0_1 skillflag1_0 skillflag1_1 iparam0 iparam1 s_ability"),
            ("", "spmotname chargemotion str0 str1 str2 str3 str4 str5"));
    }

    public static void deleteDefaultData_SupporterAbility(Dictionary<string, object?> table) =>
        Prune(table, "supporterskill", ("", "name text"), (0f, "param0 param1 param2 param3 param4 param5 param6"), (0, "iParam0 abi0 abi1 abi2 abi3"), (0L, "flag"));

    /// <summary>
    /// Since weaponChange starts as true, a stored false, 0 or null has to stay, and true or 1 can
    /// go.
    /// </summary>
    public static void deleteDefaultData_BattleDenju(Dictionary<string, object?> table) =>
        Prune(table, "denju",
            (0, "patternid0 patternid1 patternid2 patternid3 patternid4 patternid5 patternid6 patternid7 patternid8 patternid9 scost"),
            (true, "weaponChange"));

    /// <summary>
    /// A missing section, or one that is not a list, yields an empty list, so pruning it does
    /// nothing.
    /// </summary>
    static List<object?> Rows(Dictionary<string, object?> table, string key) => table.GetValueOrDefault(key) as List<object?> ?? [];

    static void Prune(Dictionary<string, object?> table, string key, params ReadOnlySpan<(object Default, string Keys)> rules) => Prune(Rows(table, key), rules);

    static void Prune(List<object?> rows, params ReadOnlySpan<(object Default, string Keys)> rules)
    {
        // Removing a key changes the row and not the list being enumerated, so the loop stays
        // valid. Rows that are not dictionaries are passed over, and keys must be separated by
        // exactly one space.
        foreach (var (value, keys) in rules)
            foreach (var key in keys.Split(' '))
                foreach (var row in rows.OfType<Dictionary<string, object?>>())
                    if (row.TryGetValue(key, out var held) && IsDefault(held, value))
                        row.Remove(key);
    }

    /// <summary>The server writes one value in many ways: a 0 may come as null, as an empty text or as false.</summary>
    static bool IsDefault(object? held, object value) => (held, value) switch
    {
        (null, string text) => text.Length == 0,
        (null, _) => IsDefault(0, value),
        (string or int or long or float or bool, string text) => Json.ToConvertString(held) == text,
        (string text, _) => text.Length == 0 || text == Json.ToConvertString(value),
        (int or long or float, bool flag) => Json.ToConvertFloat(held) != 0 == flag,
        (bool flag, _) => flag == (Json.ToConvertFloat(value is bool b ? b ? 1 : 0 : value) != 0),
        (float fraction, long number) => (long)fraction == number,
        (int or long or float, float or int) when held is float || value is float => Json.ToConvertFloat(held) == Json.ToConvertFloat(value),
        (int or long, int or long) => Json.ToConvertInt64(held) == Json.ToConvertInt64(value),
        _ => false,
    };
}
