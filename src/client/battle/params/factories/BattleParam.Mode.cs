/*
 * Works out how the rule, mode, quest, raid and condition of the battle change a party unit's HP,
 * attack, speed and defence. TakeModeFactors serves members and buddies alike: it writes the
 * condition, limit, anger, retry and story fields of the unit, then multiplies them with the rates
 * that the helpers return. A buddy gets the result through SetupExPowerUp, a member through
 * ApplyModeToPlayer. The callers read some of those fields afterwards, so TakeModeFactors has to
 * run first.
 */
namespace Veylorn;

// What the battle, and not the unit, decides about the party's strength. The brackets fix the rounding of each product.
public sealed partial class BattleParam
{
    const float RetryRate = 1.5f, StoryRate = 1.5f;
    const int MajinHome = 2;

    readonly record struct Rates(float Hp, float Attack, float Speed = 1, float Defence = 1)
    {
        public static readonly Rates None = new(1, 1);
    }

    /// <param name="InnerAttack">The product of the attack factors that are not named beside it.</param>
    readonly record struct ModeFactors(float Hp, float InnerAttack, float HomeJobAttack, float CoverWeapon, Rates Uzu, Rates Debuff);

    /// <summary>The rates of a buddy, whose partner's card is given.</summary>
    public void SetupExPowerUp(CardInfo info, out float hpRate, out float atkRate, out float spdRate, out float defRate)
    {
        // Speed and defence leave here without the share of the condition and the limit, which
        // CreateBuddy multiplies in from the fields that this call sets.
        var mode = TakeModeFactors(info, asBuddy: true);
        hpRate = mode.Hp;
        atkRate = mode.Debuff.Attack * (mode.HomeJobAttack * (mode.CoverWeapon * mode.InnerAttack));
        (spdRate, defRate) = (mode.Uzu.Speed * mode.Debuff.Speed, mode.Uzu.Defence * mode.Debuff.Defence);
    }

    ModeFactors TakeModeFactors(CardInfo card, bool asBuddy)
    {
        var (mode, rule, battle) = (DataManager.battle.lastMode, DataManager.battle.rule, BattleManager.Get());
        _mainquest_attack = _mainquest_hp = battle?.IsAdvantageContinued() == true ? RetryRate : 1;
        if (mode != BattleMode.RaidBoss && !IsNewRaid && IsOfTheStory())
            chainStoryAtk = StoryRate;
        TakeCondition(card, asBuddy);
        // DuelGate, Tower and SpeedRun spare the member but not the buddy; Uzu spares both.
        // limited_hp_val is an amount of HP and not a rate: FinishPartyUnit adds it after the
        // products.
        if (rule is not null && mode != BattleMode.Uzu && (asBuddy || mode is not (BattleMode.DuelGate or BattleMode.Tower or BattleMode.SpeedRun)))
            (_limited_atk, _limited_hp, _limited_mov) = (OrOne(rule.limited_atk_rate), rule.limited_hp_val, OrOne(rule.limited_spd_rate));
        // NewRaidAngerBoss states the strength in percent, so 150 becomes 1.5; the other modes
        // state the factor itself.
        if (rule is not null && battle?.isAngerRaid == true)
            _anger_atk = OrOne(mode == BattleMode.NewRaidAngerBoss ? rule.anger_strength * 0.01f : rule.anger_strength);

        _uzuDown = rule is not null && mode == BattleMode.Uzu && IsStrangerInUzu(asBuddy);
        var uzu = _uzuDown ? new(rule!.hp_down, rule.atk_down, rule.spd_down, rule.def_down) : Rates.None;
        var conquest = mode == BattleMode.Conquest ? UpRates(rule) : Rates.None;
        var (debuff, full, homeJob) = (GetForceDebuff(rule), GetRaidSoul3Param(rule, mode), HomeJobRates(rule, card, asBuddy));
        // The HP factor is complete, with debuff and home already in it. The attack still lacks
        // those two and the cover weapon, which the caller multiplies in.
        return new(
            debuff.Hp * (homeJob.Hp * (_mainquest_hp * (conquest.Hp * (full.Hp * _condition_hp)) * uzu.Hp)),
            uzu.Attack * (_mainquest_attack * (_anger_atk * (_limited_atk * (conquest.Attack * (full.Attack * (chainStoryAtk * _condition_attack)))))),
            homeJob.Attack, CoverWeaponRate(card), uzu, debuff);
    }

    bool IsOfTheStory() =>
        DataManager.quest.lastPlayedQuest is { } quest && DataManager.quest.findDigest(quest.quest_id)?.relation_id?.Contains(cid) == true;

    void TakeCondition(CardInfo card, bool asBuddy)
    {
        if (DataManager.battle.condition is not { } given)
            return;
        // A buddy is looked up by its partner's buddyId, a member by its card index or character,
        // and a hero by heroid as well.
        var applies = asBuddy
            ? card.cacheCharaParameter is { } partner && given.bcid?.Contains(partner.buddyId) == true
            : given.idx?.Contains(card.idx) == true || given.bcid?.Contains(cid) == true || isHero && given.heroid?.Contains(cid) == true;
        if (!applies)
            return;
        (_condition_attack, _condition_defphysics, _condition_defmagic) = (given.attack, given.defphysics, given.defmagic);
        (_condition_critical, _condition_movspeed, _condition_hp) = (given.critical, given.movspeed, given.hp);
        // The defence numbers are factors of the damage taken, so they help below 1. Attack 1.2
        // raises the flag; attack 0.8 with the rest neutral is applied without raising it.
        _bBattleConditionPowerup = given is { attack: > 1 } or { defphysics: < 1 } or { defmagic: < 1 } or { critical: > 0 } or { movspeed: > 1 } or { hp: > 1 };
    }

    /// <summary>
    /// The exemption in the config spares only members whose home is MajinHome; a buddy of that
    /// home is still a stranger.
    /// </summary>
    bool IsStrangerInUzu(bool asBuddy) =>
        DataManager.Uzu.selectedInfo is { } uzu && !IsTargetHome(uzu._home, this) && DataManager.Uzu.GetUzuMaster(uzu._uzuId) is not null
        && (asBuddy || _CharaParameter!.home != MajinHome || !DataManager.config.IsUzuMajinDebuffExemption());

    static Rates UpRates(daBattleRule? rule) => rule is null ? Rates.None : new(OrOne(rule.hp_up), OrOne(rule.atk_up));

    static Rates GetForceDebuff(daBattleRule? rule) => rule is null ? Rates.None : new(rule.debuff_hp, rule.debuff_atk, rule.debuff_spd, rule.debuff_def);

    /// <summary>An attack on a raid boss at full power.</summary>
    static Rates GetRaidSoul3Param(daBattleRule? rule, BattleMode mode)
    {
        // Outside a new raid the bonus comes from the battle's rule, in a new one from the boss's
        // own data; without that data the rates stay 1.
        if (!IsNewRaid)
            return DataManager.raid.isFullPower() ? UpRates(rule) : Rates.None;
        var raid = DataManager.gameinfo.new_raid;
        NewRaidBossBattle? boss = mode == BattleMode.NewRaidAngerBoss ? raid?.angerBossQuestData : raid?.bossQuestData;
        return boss is not null && DataManager.newRaid._client._selectedData.IsAttack(daNewRaid.AttackType.Full)
            ? new(OrOne(boss._fullAttackHpUpRate), OrOne(boss._fullAttackAtkUpRate))
            : Rates.None;
    }

    Rates HomeJobRates(daBattleRule? rule, CardInfo card, bool asBuddy)
    {
        var (rates, chara) = (Rates.None, _CharaParameter!);
        // A member also qualifies by a nonzero battle_home, a buddy by its home alone. The three
        // bonuses multiply: 1.2 for the home and 1.5 for the job make 1.8.
        if (rule?.up_home is { home: { } homes } home && (homes.Contains(chara.home) || !asBuddy && chara.battle_home != 0 && homes.Contains(chara.battle_home)))
            Raise(home.hp_up, home.atk_up);
        if (rule?.up_job is { enable_jobs: { } jobs } job && jobs.Contains((int)jobType))
            Raise(job.hp_up, job.atk_up);
        if (rule?.up_newgeneration is { } young && (chara.isDenjuFrom || asBuddy && card.cacheCharaParameter?.isDenjuFrom == true))
            Raise(young.hp_up, young.atk_up);
        return rates;

        // A column of 0 or less counts as 1, so an empty one cannot wipe out the product.
        void Raise(float hpUp, float attackUp) => rates = new(rates.Hp * (hpUp > 0 ? hpUp : 1), rates.Attack * (attackUp > 0 ? attackUp : 1));
    }

    static float CoverWeaponRate(CardInfo card)
    {
        // Each entry for the weapon's type multiplies, so two of 1.2 give 1.44. lastPlayedQuest is
        // read only in an event quest.
        var rate = 1f;
        if (IsEventQuest && DataManager.weapon.get(card.weaponid) is { } weapon)
            foreach (var entry in DataManager.cover.masterData?.GetMetaQuestInfo(DataManager.quest.lastPlayedQuest!.quest_id) ?? [])
                if (entry.weapon_type == (int)weapon.type)
                    rate *= entry.rate;
        return rate;
    }
}
