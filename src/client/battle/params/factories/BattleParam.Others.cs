/*
 * Builds the units that have no card of their own: CreateByID comes first, then strength, skill
 * rows and the finishing steps. An enemy is scaled by its own percentages and the rule's strength,
 * and ends in PostCharaCreate. A buddy takes either the fixed numbers of a helper or the factors
 * of SetupExPowerUp, a hero neither. Both end in FinishCompanion, which takes the weapon level and
 * limit break from the card given.
 */
namespace Veylorn;

// The units without a card: enemies, buddies and summoned heroes. A factory that answers false leaves its unit out of the battle.
public sealed partial class BattleParam
{
    /// <summary>No slot of the party, nor the hero's: only what reaches everybody reaches it.</summary>
    const int NoSlot = int.MinValue;

    /// <param name="enesetWaveIndex">The enemy's position in its wave; -1 for one that the wave does not list.</param>
    public bool CreateEnemy(EnemyInfo? info, int enesetWaveIndex)
    {
        if (info is null)
            return Refuse("EnemyInfo is null");
        if (!CreateByID(info.eneid, true, eCharaType.ENEMY))
            return false;
        if (info.attack <= 0)
            DebugUtils.AssertionFailed($"[EnemyID:{cid}] Attack割合設定が無効！ =>{info.attack}%");
        if (info.hp <= 0)
            DebugUtils.AssertionFailed($"[EnemyID:{cid}] ＨＰ割合設定が無効！ =>{info.hp}%");

        EnesetRate = DataManager.battle.rule?.strength ?? 1;
        // The enemy's attack is a percentage of its character's: 150 percent of 200 is 300, and a
        // strength of 1.5 makes it 450.
        SetAttack(EnesetRate * SaturationUtils.CastToInt(info.attack / 100f * normalAtk));
        SetFullHp(SaturationUtils.CastToInt(EnesetRate * HpShare(info.hp / 100f)));
        guardBonus = (int)(EnesetRate * guardBonus);
        moveSpeed *= OrOne(info.m_spd);
        _attackSpeedAddend = info.atk_spd;

        WeaponParam = _CharaParameter!.CacheWeaponParamerter;
        WeaponSkillParam = ValidRow(WeaponParam?.skill ?? 0);
        var retried = BattleManager.Get()?.IsAdvantageContinued() ?? false;
        // PostCharaCreate reads this list back to add the sub abilities, so the rows must be
        // complete by then. Only the four skills of the EnemyInfo are filtered for division.
        setListSkill(
        [
            .. _listSkill,
            .. ValidRows([WeaponParam?.skill ?? 0]),
            .. ValidRows([info.skill0, info.skill1, info.skill2, info.skill3]).Where(row => !Divides(row)),
            .. KnownRows(retried ? [Constants.MainQuestContinueEnemyDebuffSkillId] : []),
        ]);
        // A raid boss's HP replaces the scaled one, so this has to follow the SetFullHp above.
        TakeRaidHp(info, enesetWaveIndex);
        PostCharaCreate();
        return true;

        // The halves of a divided enemy would inherit the entry, and divide without end.
        static bool Divides(skillParameter row) => ValidRows(row.sub).Prepend(row).Any(one => one.ability == ABILITY_TYPE.Division);
    }

    public void PostCharaCreate()
    {
        // The copy keeps addSubAbility, which takes its list by reference, from working on the one
        // that the unit holds.
        SetRows([.. _listSkill]);
        ability_upskilling(0);
        initHealerParam();
        makeExAttackPatternList();
    }

    public bool CreateBuddy(CardInfo? parentInfo, int charaid, bool bHelper, bool bFriend, bool bMaster, bool bDisciple, bool bNPC)
    {
        if (parentInfo is null)
            return Refuse("CardInfo is null");
        if (!CreateByID(charaid, false, eCharaType.PLAYER))
            return false;
        SetRoles(bHelper, bFriend, bMaster, bDisciple, bNPC);
        (isBuddy, lv) = (true, parentInfo.lv);

        float hpRate = 1, atkRate = 1;
        // A fixed buddy skips the mode factors altogether, and its two rates stay 1.
        if (FixedBuddy is { } given)
        {
            SetFullHp(given.hp);
            SetAttack(given.atk * AttackUnit);
        }
        else
        {
            SetupExPowerUp(parentInfo, out hpRate, out atkRate, out var speedRate, out var defenceRate);
            SetFullHp(HpShare(hpRate));
            SetAttack(atkRate * normalAtk);
            // SetupExPowerUp fills the condition and limit fields but leaves them out of the rates
            // it hands back, so they are multiplied in here, after the call.
            moveSpeed *= _condition_movspeed * _limited_mov * speedRate;
            defphysics *= _condition_defphysics * defenceRate;
            defmagic *= defenceRate * _condition_defmagic;
        }
        FinishCompanion(parentInfo, atkRate, hpRate);
        return true;
    }

    public bool CreateHero(CardInfo? cardInfo, int charaid, bool bHelper, bool bFriend, bool bMaster, bool bDisciple, bool bNPC)
    {
        if (cardInfo is null)
            return Refuse("CardInfo is null");
        if (!CreateByID(charaid, false, eCharaType.PLAYER))
            return false;
        SetRoles(bHelper, bFriend, bMaster, bDisciple, bNPC);
        FinishCompanion(cardInfo, 1, 1);
        return true;
    }

    /// <summary>
    /// Both numbers must be positive, or the buddy is built the usual way.
    /// </summary>
    FixedBuddyData? FixedBuddy => isSPHelper && DataManager.quest.curFixHelper?.buddy_data is { hp: > 0, atk: > 0 } given ? given : null;

    void FinishCompanion(CardInfo card, float atkRate, float hpRate)
    {
        SetSkillList();
        weaponLV = card.weaponlv;
        ability_upskilling(normalAtk);
        if (FixedBuddy is null)
            SetupAlwaysAbility(atkRate, hpRate, card.limit_break);
        FinishPartyUnit();
    }

    void SetSkillList()
    {
        WeaponParam = _CharaParameter!.CacheWeaponParamerter;
        SetRows([.. OwnAbilities(_CharaParameter), .. CoverAbilities(), .. UnionPassives(), .. ExtraAbilities(NoSlot)]);
    }

    void TakeRaidHp(EnemyInfo info, int enesetWaveIndex)
    {
        // An enemy that brings its own HP keeps that count, even a current 0; hpCrnt is written
        // after the maximum.
        if (info is { hpCrnt: >= 0, hpMax: > 0 })
        {
            SetFullHp(info.hpMax);
            (hp, isRaidBoss) = (info.hpCrnt, true);
        }
        else if (enesetWaveIndex == 0 && hpflag != 0 && IsNewRaid && EnemyManager.Get() is { } enemies && enemies.nNowWave + 1 == enemies.GetMaxWave())
        {
            // Only the first enemy of the last wave gets here: nNowWave counts from 0, so with
            // three waves it is 2. The flag is set in every new raid, the HP only for the anger
            // boss.
            isRaidBoss = true;
            if (DataManager.battle.lastMode == BattleMode.NewRaidAngerBoss && DataManager.newRaid._client._selectedData.AngerQuestInfo?.BossParam is { } boss)
                SetFullHp(boss.hpMax);
        }
    }
}
