namespace Veylorn;

/// <summary>What the game knows of one character or enemy before anybody owns it.</summary>
public sealed partial class charaParameter
{
    public const int BOSS_PATTERN_NUM = 9;
    public const int DENJU_BOSS_PATTERN_NUM = 10;

    public const int HERO_CID = 7015;
    public const int HERO_CID_2 = 7024;
    public const int HERO_CID_3 = 7206;
    public const int HERO_CID_POMLET = 8326;
    public const int HERO_CID_4 = 20001;
    /// <summary>The hero whose variants are all the player's own hero.</summary>
    public const int BASE_HERO_CID = 7015;
    public const int MIRA_CID = 7017;

    /// <summary>What the growth screens must not do with a card of this character.</summary>
    public enum MasterFlag
    {
        None = 0,
        DisableBase = 1,
        DisableMaterial = 2,
        DisableWeaponEvo = 4,
    }

    public int cid;
    public string title = "";
    string _name = "";
    public string profile = "";
    public string illustrator = "";
    public string voice_artist = "";
    public int gender;
    public bool is_enemy;
    /// <summary>1 for the first two generations of characters, 0 for the third, 2 for the fourth.</summary>
    public int isv2;

    public int rarity;
    public int cost;
    public int sup_cost;
    public int growth;
    /// <summary>Which curve of <see cref="ExpTableList"/> the levels follow.</summary>
    public int exp_type;
    /// <summary>The level cap before limit breaks.</summary>
    public int maxlv;
    /// <summary>How many limit breaks the character allows; negative leaves its level texts uncoloured.</summary>
    public int limit_break;
    /// <summary>0: any fitting limit-break material may be used, else only those that name the character.</summary>
    public int arcana_limit_break;
    public int inihp;
    /// <summary>Attack at level 1, in tenths of what battle deals.</summary>
    public int iniap;
    public MasterFlag master_flag;

    /// <summary>Sale prices; negative means the configuration's price for the rarity.</summary>
    public int ring = -1;
    [JsonKey("sp_ring")] public int spring;
    public int destiny_bookmark;

    public JOB_TYPE jobtype;
    public MOVE_TYPE movetype;
    public BATTLE_TYPE battletype;
    public int home;
    /// <summary>A second home region that counts in battle; 0 for none.</summary>
    public int battle_home;

    /// <summary>First the kind of the character's own skill, then the ids of its ability rows.</summary>
    public int[] skillid { get; set => field = value ?? []; } = [];
    public int skill_cost;
    public string skillname = "";
    public string skilltext = "";
    public string sptext = "";
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4;
    public float skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;
    public int skillflag0_0, skillflag0_1, skillflag1_0, skillflag1_1;
    public long skillflag => FlagWord.Of(skillflag0_0, skillflag0_1);
    public long skillflag1 => FlagWord.Of(skillflag1_0, skillflag1_1);
    public int iparam0, iparam1;
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";
    public int s_ability;
    /// <summary>The ids of its attack patterns; 0 is an empty slot.</summary>
    public int pattern0, pattern1, pattern2, pattern3, pattern4, pattern5, pattern6, pattern7, pattern8;
    public int sup1, sup2;
    public int buddyId;

    /// <summary>When an enemy uses its skill by itself: by seconds, and by damage taken.</summary>
    public float firstautoskill, autoskill;
    public int fd_autoskill, d_autoskill;

    public float atkspeed, movspeed, shotspeed;
    public int hpflag;
    public long attackflag;
    public int weakflag;
    public int defbonus;
    public float defphysics = 1, defmagic = 1;
    public float critical, guard;
    public float atkrange = 0.7f, bodyrange = 0.7f;
    /// <summary>Start row and other marks that battle reads.</summary>
    public long Aparam;
    /// <summary>Damage factors and hits for each attack; battle takes 0 as 1.</summary>
    public float revision, CRIrevision;
    public int atknumber, CRInumber;

    public int bgm;
    public string? modelname;
    public float modelscale = 0.8f;
    public float hp_offset;
    public int motionid;
    public int effectid;
    public string? spmotname;
    public string chargemotion = "";
    public float charge;
    [JsonKey("v_motionid")] public int vmotionid;
    public int d_voice, l1_voice, l2_voice, v_voice;

    /// <summary>The quest in which the player meets the character.</summary>
    public int first_quest;
    /// <summary>Where the character lists sort it in; negative hides it there.</summary>
    public int place;
    public bool meet_chara;
    public bool disp_quest;

    /// <summary>Not 0 when the character's skill can be taught to others.</summary>
    public int denju_to;
    /// <summary>Not 0 when the character can be taught a skill.</summary>
    public int denju_from;
    public int denju_id;
    public string dsptext = "";

    /// <summary>The character's expansions.</summary>
    public CharaExpansion[]? expansion;

    public int maxlv_limit => maxlv + CardInfo.LevelsPerLimitBreak * limit_break;
    public bool isDenjuTo => denju_to != 0;
    public bool isDenjuFrom => denju_from != 0;
    public bool isVersion1_2 => isv2 == 1;
    public bool isVersion3 => isv2 == 0;
    public bool isVersion4 => isv2 == 2;
    public bool IsLimitbreakArcanaUsable() => arcana_limit_break == 0;
    public bool IsPlayer() => !is_enemy;
    public bool IsEnemy() => is_enemy;
    public bool IsBuddy() => movetype is MOVE_TYPE.BUDDY_TRACKING or MOVE_TYPE.BUDDY_SUPPORT or MOVE_TYPE.BUDDY_CHARGE;

    public string model_name => string.IsNullOrEmpty(modelname) ? $"char{cid:D5}_body" : modelname;
    public string? FirstVoice => is_enemy ? null : $"VOICE_{cid:D5}_1";
    public string? SkillVoice => is_enemy ? null : $"VOICE_{cid:D5}_2";
    public string DenjuVoice => d_voice >= 1 ? $"VOICE_{cid:D5}_d" : "";
    public string Beloved1Voice => l1_voice >= 1 ? $"VOICE_{cid:D5}_L1" : "";
    public string Beloved2Voice => l2_voice >= 1 ? $"VOICE_{cid:D5}_L2" : "";

    /// <summary>Which of the three icon frames the rarity has.</summary>
    public int GetRarityIndex() => CardInfo.GetRarityIndex(rarity);

    public static bool IsMainHero(int charaId) => DataManager.chara.IsVeylornMainHero(charaId);
    public bool IsMainHero() => IsMainHero(cid);

    /// <summary>The player's own name for the main hero, read afresh because it may be changed at any time.</summary>
    public string name
    {
        get => IsMainHero() && DataManager.user.player?.heroName is { Length: > 0 } chosen ? chosen : _name;
        set => _name = value ?? "";
    }

    /// <summary>A friend's hero goes by the master name, not by the local player's.</summary>
    public string GetName(bool isFriend) => isFriend ? _name : name;

    public string GetFullName(bool isFriend, string? delimiter) => title + delimiter + GetName(isFriend);

    /// <summary>All nine pattern ids, zeros included, in the caller's buffer.</summary>
    public Span<int> GetBossPatternArray(Span<int> buffer)
    {
        ReadOnlySpan<int> patterns = [pattern0, pattern1, pattern2, pattern3, pattern4, pattern5, pattern6, pattern7, pattern8];
        patterns.CopyTo(buffer);
        return buffer[..BOSS_PATTERN_NUM];
    }

    /// <summary>The pattern ids above 0, in the caller's buffer.</summary>
    public Span<int> GetBossPatternNoZeroSpanArray(Span<int> buffer)
    {
        var count = 0;
        foreach (var pattern in GetBossPatternArray(stackalloc int[BOSS_PATTERN_NUM]))
            if (pattern > 0)
                buffer[count++] = pattern;
        return buffer[..count];
    }

    public List<int> GetBossPatternList() => [.. GetBossPatternArray(stackalloc int[BOSS_PATTERN_NUM])];

    /// <summary>Whether one of its attacks is done by the whole party.</summary>
    public bool HasUnionOrderSkill()
    {
        foreach (var pattern in GetBossPatternArray(stackalloc int[BOSS_PATTERN_NUM]))
            if ((DataManager.bossparameter.getBossPattern(pattern)?.flag >> (int)BOSS_PATTERN_FLAG.UNION_ORDER & 1) == 1)
                return true;
        return false;
    }

    public CharaExpansion? GetCharaExpansion(int id) => expansion?.FirstOrDefault(entry => entry.id == id);
}
