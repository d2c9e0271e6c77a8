namespace Veylorn;

/// <summary>The numbers of one unit. A factory fills them before the unit exists; its passive abilities work on them from then on.</summary>
public sealed partial class BattleParam
{
    const float OverMaxRate = 2, OverHealRate = 1.3f;

    /// <summary>Null for enemies and buddies.</summary>
    public CardInfo? _cardInfo;
    public charaParameter? _CharaParameter;
    public eCharaType _CharaType;

    // Both are set when the unit is made, so no factory may rely on them.
    public CharaStatus charaStat;
    public CharaBehavior myCharaBehavior;

    public bool isHelper, isFriend, isMaster, isDisciple, isOwnHelper;
    /// <summary>A guest that the quest lends, and a member of a party that the quest lends.</summary>
    public bool isSPHelper, isSpParty;
    public bool isBuddy, isRaidBoss, isHero;

    /// <summary>0 to 3 for the main members, then the helper, sub members from 5; -1 for everybody else.</summary>
    public int PartyOder = -1;
    public long cardIndex = -1;
    public string dispName = "";
    public int cid, lv;
    public int supporterCID, supporterLimitBreak;

    public int hp, hpMax;
    /// <summary>Whoever changes <see cref="hpMax"/> writes this, too.</summary>
    public float inv_hpMax;
    public int normalAtk, skillAtk;
    /// <summary>The attack before abilities replaced it.</summary>
    public int defaultAtk;
    public int belovedAtk, belovedHp;

    /// <summary>Not 0 for a boss.</summary>
    public int hpflag;
    public JOB_TYPE jobType;
    public MOVE_TYPE moveType;
    public BATTLE_TYPE battleType;
    public GENDER_TYPE genderType;
    public string boneType = "", modelName = "";
    public int motionID, effectFlag;
    public float gaugeoffset;

    /// <summary>Seconds between two attacks.</summary>
    public float attackSpeed;
    public float moveSpeed, fieldMoveSpeed = 1, shotSpeed;
    public float criticalRate, guardRate;
    public int guardBonus;
    public float bodyRadius, attackRadius;
    public long attackFlag, weaponTypeAttackFlag;
    public int weakFlag;
    /// <summary>Factors of the damage taken.</summary>
    public float defphysics, defmagic;
    /// <summary>Bits numbered by <see cref="ACTION_FLAG"/>.</summary>
    public long Aparam;
    /// <summary>The share of the attack that one normal and one critical hit deals.</summary>
    public float revision = 1, CRIrevision = 1;
    public int atknumber = 1, CRInumber = 1;
    public string noramlBulletEffName = "", noramlBulletSEName = "", criticalBulletEffName = "", criticalBulletSEName = "";
    /// <summary>Heard when the unit is struck, in place of the attacker's sound.</summary>
    public string damageSE = "";

    public SKILL_TYPE atvSkillID;
    public int skillCost;
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4, skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;
    public long skillflag, skillflag1;
    public int iparam0, iparam1;
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";
    public string skillText = "", SPMotionName = "", SPChargeMotionName = "";
    public float SPChargeTime;
    public int pattern0, pattern1, pattern2, pattern3, pattern4, pattern5, pattern6, pattern7, pattern8;
    public List<BossPatternCtrl> _listPattern = [];

    /// <summary>Seconds before an enemy's first timed skill, and between later ones; 0 for none.</summary>
    public float firstautoSkill, autoSkill;
    /// <summary>The same in damage taken.</summary>
    public int firstdamageautoSkill, damageautoSkill;
    public int damageAutoCount;
    public float EnesetRate = 1;

    public int weaponID, weaponLV, weaponSkinID;
    public weaponParameter? WeaponParam, DenjuWeaponParameter;
    public skillParameter? WeaponSkillParam;
    /// <summary>One slot for each rune; null where it gives nothing.</summary>
    public skillParameter?[]? WeaponRuneSkillParams;
    public int weaponAtk, weaponGuardBonus, weaponHeal, weaponHP;
    public float weaponCriticalRate, weaponHealArea, weaponContAtk, weaponSkillAtk, weaponMove, weaponWeight;
    public float weaponPhysical, weaponMagical, weaponBadStatus;
    public long weaponFlag;

    public bool UseShield, HaveShield;
    public int ShieldLife = 1;
    /// <summary>1 for the first weapon, 2 for the second.</summary>
    public int ShieldNodeIndex = -1;

    // What skills have added, and what the unit's size does.
    public float skillAtkRate = 1, skillMovRate = 1, skillDefRate = 1, skillCriticalRate, skillCriticalDamage;
    public float statusAtk = 1, statusMov = 1, statusDef = 1, statusBodyRadius = 1, statusAtkRadius = 1;

    // What the battle's mode does to the unit.
    public bool _bBattleConditionPowerup;
    public float _condition_attack = 1, _condition_defphysics = 1, _condition_defmagic = 1, _condition_movspeed = 1, _condition_hp = 1;
    public float _condition_critical;
    public float _mainquest_attack = 1, _mainquest_hp = 1, chainStoryAtk = 1, _anger_atk = 1;
    public float _limited_atk = 1, _limited_mov = 1, _limited_hp;
    bool _uzuDown, _uzuDownEffect;

    /// <summary>The player's own: neither an enemy nor borrowed.</summary>
    public bool isPlayerChara => _CharaType == eCharaType.PLAYER && !(isHelper || isFriend || isSPHelper || isMaster || isDisciple);
    public bool isBelovedUp => _CharaType == eCharaType.PLAYER && !isBuddy;
    public bool isDownPerformance => _uzuDown;
    public bool isBigBossType => moveType is MOVE_TYPE.BOSS or MOVE_TYPE.BOSS2;
    public bool isBitBossRandomZLine => isBigBossType && !Aparam.Has(ACTION_FLAG.BOSSSHOOT);
    public bool IsEnableUseAbility => true;
    public bool IsEnableSPPowup => true;
    public bool IsEnableUseSkill => true;

    public float hpRate => Math.Clamp(hp * inv_hpMax, 0, 1);
    public float overHpRate => Math.Clamp(((long)hp - hpMax) * inv_hpMax, 0, 1);
    public int hpOverMax => HpShare(OverMaxRate);
    public int hpOverHealMax => HpShare(OverHealRate);

    public CardInfo? GetCardInfo() => _cardInfo;
    public charaParameter? getCharaParameter() => _CharaParameter;
    public void setCharaParameter(charaParameter? row) => _CharaParameter = row;
    public bool isBattleConditionUp() => _bBattleConditionPowerup;

    /// <summary>That share of the maximum, in whole points.</summary>
    public int HpShare(float rate) => SaturationUtils.CastToInt(rate * hpMax);

    /// <summary>Gives the unit a new maximum, and all of it.</summary>
    public void SetFullHp(int max)
    {
        hp = hpMax = max;
        inv_hpMax = max == 0 ? 0 : 1f / max;
    }

    public List<BossPatternCtrl> getListPattern() => _listPattern;
    public void setListPattern(IEnumerable<BossPatternCtrl> list) => _listPattern = [.. list];

    public void makeExAttackPatternList() =>
        _listPattern = BossPatternCtrl.ListOf([pattern0, pattern1, pattern2, pattern3, pattern4, pattern5, pattern6, pattern7, pattern8]);
}
