namespace Veylorn;

/// <summary>The fixed limits, rates and times of a battle. Times are seconds of battle time.</summary>
public static partial class Constants
{
    public const int ATTACK_FLAG_DEFAULT_MAX = 45, ATTACK_FLAG_MAX = 52, EFFECT_FLAG_MAX = 5;
    public const int MAX_CHARACTER_NUM = 8, MAX_CHARACTER_COST = 8, MAX_FIELD_CHARA_NUM = 4, MAX_SUB_CHARA_NUM = 2;
    public const int QUEST_FAVORITE_MAX = 3, QUEST_HISTORY_MAX = 3;
    public const float BATTLE_SPEED_FAST = 2;

    // Skills
    public const int MAX_MANA_FOR_SKILL = 7, MANA_USE_SKILL_MAX = 4, MAX_SKILL_CHAIN = 5, DENJU_POWUP_RATE = 10;
    public const float SKILL_CHAIN_TIME = 15;
    public const int SUPER_SKILL_GAUGE_MAX = 1000, AWAKEN_GAUGE_MAX = 1000, HYPER_GAUGE_MAX = 1000;
    public static readonly float[] SKILLCHAIN_TABLE = [1, 1.1f, 1.2f, 1.3f, 1.5f];
    public static readonly float[] SKILLCHAIN_TABLE_SUBRATE = [0, 0.1f, 0.2f, 0.3f, 0.5f];

    // The bounds of what skills may do to a unit's stats.
    public const float SKILL_ATK_MAX = 2, SKILL_ATK_MIN = 0.5f;
    public const float SKILL_WLK_MAX = 2, SKILL_WLK_MIN = 0.5f;
    public const float SKILL_DEF_MAX = 2, SKILL_DEF_MIN = 0.5f;
    public const float SKILL_CRI_MAX = 0.5f, SKILL_CRI_MIN = 0;
    public const float SKILL_CRI_DMG_MAX = 2, SKILL_CRI_DMG_MIN = -0.5f;

    // Bodies and places
    public const float COLLISION_SCALEPOINT = 0.8f, COLLISION_SCALELIMIT = 0.5f, COLLISION_MAX = 1.3f, WALL_COL_RADIUS = 0.3f;
    public const float FIND_NEAR_THRES = 1.4f, FIND_LINE = 100, WARRIOR_RADIUS = 1.8f, NEAR_ATTACK_RATE = 0.6f, NEAR_BODY_RATE = 0.5f;
    public const float POSITION_DIFF_THRES = 0.02f, POSITION_DIFF_RETURN = 0.5f;
    public const float RETURN_TIME = 1, BERSERK_TIME = 30, MOTION_FADE_TIME = 0.5f;

    // Hits and heals
    public const float CRITICAL_RATE = 1.5f, GUARD_RATE = 0.4f, WEAK_RATE = 2, LONGER_RATE = 0.5f, BULLET_DAMAGES_RATE = 2;
    public const float HEALER_RATE = 0.4f, HEALER_RATE2 = 0.06f, HEALER_RADIUS = 3.5f, HEALER_TIME = 4;
    public const float LIFE_WARNING = 0.2f;
    public const int OVERFLOW_WARNING_DAMAGE = int.MaxValue;

    // Bad statuses, as a plain hit lays them.
    public const float FREEZE_STOP_TIME = 10, FREEZE_DMG_RATE = 1.3f;
    public const int FREEZE_BREAK_ATK_NUM = 2, POISON_DMG_NUM = 15, CRACKUP_DMG_NUM = 15;
    public const float POISON_DMG_RATE = 0.05f, POISON_DMG_TIME = 4.2f, CRACKUP_DMG_RATE = 0.05f, CRACKUP_DMG_TIME = 4.2f;
    public const float SLOW_ATK_RATE = 0.5f, SLOW_ATK_TIME = 60;
    public const float BONE_TIME = 30, BONE_ATK_RATE = 0.5f, BONE_DMG_RATE = 1.5f;
    public const float BLIND_TIME = 60, BLIND_MISS_RATE = 0.6f;
    public const float DEATH_TIME = 30, DOWN_TIME = 4, SILENT_TIME = 30, MINIMUM_TIME = 20, MAXIMUM_TIME = 20, HEALREVERSE_TIME = 20, HEALCUT_TIME = 20;

    /// <summary>The row that weakens every enemy once the player has continued a quest of the main story.</summary>
    public const int MainQuestContinueEnemyDebuffSkillId = 37000742;
}
