/*
 * Works out what one card is worth in a sortie. The constructor turns the card's stats, its favor
 * level, the cleared quests and the number of owned characters into a base value, multiplies it by
 * the theme bonuses that Matching finds, and applies the coefficient of the play to get the
 * damage. Those values then stay fixed, except that AttendChain, called once for a character that
 * joins the chain, raises the damage and records the difference.
 */
using static Veylorn.UtilSortie;

namespace Veylorn;

/// <summary>One character in a sortie: how strong it is, and the damage that it will deal.</summary>
public sealed class SortieCharaInfo
{
    const int Whole = 100, FavorLvMax = 999, ChainRate = 120, RateForLimitBreak = 25;
    const double StatusDivisor = 5;

    readonly int _baseParam, _charaTypeBonusTotalRate, _totalParam;
    int _damageValue, _chainAddBonus;
    bool _isAttendChain;

    /// <param name="xwrMember">How many characters the player owns.</param>
    public SortieCharaInfo(CardInfo card, SortieInfo.SpSetting[]? spSettings, float lastDamageCorCoef, int srcId, bool isBeloved, bool isNewComer, int xwrMember)
    {
        var master = card.cacheCharaParameter!;
        (cardInfo, srcCharaId, isBelovedBonus, isNewComerBonus) = (card, srcId, isBeloved, isNewComer);
        (name, jobType, weaponKind, home) = (master.name, master.jobtype, master.CacheWeaponParamerter?.type ?? WeaponKind.OTHER, master.home);
        (limitBreakMax, modelScale, cutinVoice) = (master.limit_break, master.modelscale, master.SkillVoice);
        // cid reads cardInfo, and further down IsGroupExpansionLvMax and Matching read srcCharaId,
        // the job, the weapon and the home, so the assignments above must come first.
        favorLv = DataManager.charaFavorLv.GetCharaFavorLv(cid);
        UtilityCharacter.GetCharaQuestInfo(cid, out var quests, out var cleared);
        (totalQuestNum, clearQuestNum) = (quests, cleared);

        daCharaFavorLv.CalcStatusUp(master.isVersion3, favorLv, out var addAtk, out var addHp);
        var strength = (card.HP + addHp + card.ATK + addAtk) / StatusDivisor
            + (ParamBonusBeloved * Math.Min(favorLv, FavorLvMax) + ParamBonusClearQuest * clearQuestNum + (IsGroupExpansionLvMax ? ParamBonusGroupExpansionLvMax : 0));
        // Owned characters add a share of the strength that stops growing at
        // XwrBonusRateMaxMemberNum. The fraction is dropped only here, after the bonuses are in.
        _baseParam = (int)(strength + strength * Math.Min(xwrMember, XwrBonusRateMaxMemberNum) / XwRBonusRateCoefficient);

        // Each step rounds down, so the order counts.
        var rate = Matching(spSettings).Reverse().Aggregate(Whole, static (sofar, bonus) => sofar * bonus.sp_rate / Whole);
        // With rates of 150, 125 and 115 in the settings, the last comes first: 115, then 143,
        // then 214; from the front it would be 215. The cap falls on the finished product.
        _charaTypeBonusTotalRate = Math.Min(rate, SpRateThreshold);
        // The long keeps the product from overflowing. A float holds 24 bits, so large products
        // are rounded before the division: 101 times 199,999 is 20,199,899, which becomes
        // 20,199,900 and yields 201,999.
        _totalParam = (int)((float)((long)_charaTypeBonusTotalRate * _baseParam) / Whole);
        _damageValue = (int)(_totalParam * lastDamageCorCoef);
    }

    public CardInfo cardInfo { get; }
    public int cid => cardInfo.ID;
    public int cardLv => cardInfo.lv;
    /// <summary>What the versions of one character share.</summary>
    public int srcCharaId { get; }
    public string name { get; }
    public JOB_TYPE jobType { get; }
    public WeaponKind weaponKind { get; }
    public int home { get; }
    public int favorLv { get; }
    public int limitBreakMax { get; }
    public int clearQuestNum { get; }
    public int totalQuestNum { get; }
    public bool isNewComerBonus { get; }
    public bool isBelovedBonus { get; }
    public bool isAttendChain => _isAttendChain;
    public float modelScale { get; }
    /// <summary>In percent; 100 without a bonus of the theme.</summary>
    public int charaTypeBonusTotalRate => _charaTypeBonusTotalRate;
    public int baseParam => _baseParam;
    public int totalParam => _totalParam;
    public int chainAddBonus => _chainAddBonus;
    public string? cutinVoice { get; }
    public int damageValue => _damageValue;

    public bool IsGroupExpansionLvMax => DataManager.user.player?.IsGroupExpansionLvMax(srcCharaId) == true;

    /// <summary>The theme's bonuses that are meant for this character.</summary>
    public IEnumerable<SortieInfo.SpSetting> Matching(SortieInfo.SpSetting[]? spSettings) => (spSettings ?? []).Where(bonus => bonus.sp_type switch
    {
        SortieInfo.SpType.Weapon => bonus.sp_id == (int)weaponKind,
        SortieInfo.SpType.Job => bonus.sp_id == (int)jobType,
        SortieInfo.SpType.Home => bonus.sp_id == home,
        _ => false,
    });

    /// <returns>The damage that this adds.</returns>
    public int AttendChain(float lastDamageCorCoef)
    {
        // With four limit breaks the product passes 32 bits from a strength of about 89,000.
        var product = (long)_totalParam * (cardInfo.limit_break * RateForLimitBreak + Whole) * ChainRate;
        // A strength of 10,000 with two limit breaks and a coefficient of 1 gives 10,000 * 150 *
        // 120 / 10,000 = 18,000, a bonus of 8,000. The coefficient must be the one given to the
        // constructor, or the bonus would mix two draws.
        var damage = (int)(product * lastDamageCorCoef / (Whole * Whole));
        (_isAttendChain, _chainAddBonus, _damageValue) = (true, damage - _damageValue, damage);
        return _chainAddBonus;
    }
}
