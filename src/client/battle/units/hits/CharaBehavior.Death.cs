/*
 * Settles what happens when a hit has taken a unit's last point. Land calls Revive first, which
 * brings the unit back by an enchantment or a Guts row, and Fall only if hp is still below 1. Fall
 * pays the killer and its side, draws bonus mana, reports the finish to the missions and lets an
 * enemy split into parts that join the battle as new units. forceDead goes through neither, while
 * AnnounceFall is called even for a unit that gets up again.
 */
using System.Numerics;

namespace Veylorn;

// The hit that takes the last point: what may still save the unit, and what its fall brings.
public sealed partial class CharaBehavior
{
    const float GutsInvincibility = 3;

    /// <summary>Sends the unit to its death, past every protection.</summary>
    public void forceDead()
    {
        // Writes hp directly instead of landing a hit, so neither Revive nor Fall runs here and no
        // killer is paid.
        _param.hp = 0;
        ReportRaidHp();
        _charaStatus.ResetStatus(false, true);
        charaAnimationEnable = true;
    }

    /// <summary>Tells the unit's side that it is down, for good or for a moment.</summary>
    internal void AnnounceFall()
    {
        foreach (var ally in Arena.Present(_type))
        {
            ally.ExecDeadBonus();
            if (ally != this)
                ally._param.OnDeadAbilitySuperSkill(this);
        }
        // Stands outside the loop, which skips this unit, so the call comes once whether or not
        // Arena.Present still lists it.
        _param.OnDeadAbilitySuperSkill(this);
    }

    bool Revive(int damage)
    {
        // The enchantment goes first and leaves the row's uses untouched. The row asks for a
        // deadly hit of at least param0 and works param5 times: with 500 and 1, a hit of 499 isn't
        // survived, nor is a second one of 500.
        if (_charaStatus.GetEnchantedGutsParam() is { } enchantment)
            ReviveBy(enchantment);
        else if (_param.GetAbility_ParamN(ABILITY_TYPE.Guts, 0, high: false) is { } row && _nGutsNum < (int)row.param5 && damage >= (int)row.param0)
            ReviveBy(row);
        else
            return false;
        // The raid must not take a boss that has got up again for beaten.
        ReportRaidHp();
        AnnounceFall();
        _param.ExecAutoSkill(AutoSkillFlag.Dead, true);
        return true;
    }

    void ReviveBy(CharaStatus.EnchantGutsParam guts)
    {
        (_param.hp, _fGutsInvincibilityTime) = (Math.Min(_param.hpMax, guts._healHp), guts._invincibilityTime);
        if (!string.IsNullOrEmpty(guts._effectName))
            AttachEffect(guts._effectName);
        if ((guts._attack_rate, guts._move_rate, guts._guard_rate) != (0, 0, 0))
            _charaStatus.setSupport2(this, null, 0, ABILITY_TYPE.SA_EnchantGuts, SKILL_TYPE.NONE,
                new() { _attack = guts._attack_rate, _move = guts._move_rate, _defense = guts._guard_rate }, guts._support_time, true);
        // Makes the enchantment good for one revival; the next deadly hit has to rely on the Guts
        // row.
        _charaStatus.ClearEnchantGuts();
    }

    /// <summary>
    /// param4 is the hp to get up with, cut off at hpMax: 1000 gives a unit with an hpMax of 800
    /// only 800. _nGutsNum goes up here because Revive holds it against param5.
    /// </summary>
    void ReviveBy(skillParameter row)
    {
        (_param.hp, _fGutsInvincibilityTime) = (Math.Min(_param.hpMax, (int)row.param4), GutsInvincibility);
        _nGutsNum++;
        if ((row.param1, row.param2, row.param3) != (0, 0, 0))
            _charaStatus.setSupport2(this, row, PowerUpOf(row, 0, 0), row.param6);
        if ((int)row.param7 > 0)
            _param.ProduceManaFromField(row.iParam0, (int)row.param7);
    }

    /// <summary>Attack, move and defence stand in the same columns of every such row; the critical values don't.</summary>
    static TimePowerUpData PowerUpOf(skillParameter row, float critical, float criticalDamage) =>
        new() { _attack = row.param1, _move = row.param2, _defense = row.param3, _critical = critical, _criticalDmgRate = criticalDamage };

    void Fall(in Hit hit)
    {
        if (hit.Attacker is { } killer)
        {
            PlayerManager.Get()?.checkKillPartyAbility(killer, this);
            killer._param.deathEnemy(this, hit.Type);
            // The rewards must come before ResetStatus below, since IsPreyOf reads the statuses of
            // the fallen unit.
            RewardKiller(killer);
            subAttackedKillUpPlusAll(killer);
            if (killer.IsPlayer && !IsPlayer)
            {
                subAttackedManaHunter(killer, hit.Type);
                hit.Effects?.OnKilled(this, hit.Type);
                ReportFinish(killer._param.jobType, killer._param.WeaponParam?.type, byPoison: false);
            }
            killer.ResetReturnTime();
            _charaStatus.ResetStatus(false, true);
        }
        else if (!IsPlayer)
            ReportFinish(JOB_TYPE.MAX, WeaponKind.OTHER, hit.Flags.IsTick() ? true : null);
        // Holds for each fallen enemy, with or without a killer; units of the player's side don't
        // split.
        if (!IsPlayer)
        {
            PlayerManager.Get()?._skillFinish = hit.IsSkill;
            divideEnemy(hit.Type, hit.Attacker);
        }
        _param.OnDeadAbilityCommon(hit.Attacker, hit.Type);
    }

    /// <summary>
    /// null for weapon or byPoison leaves that report out, while false does report a finish that
    /// wasn't by poison. Fall passes null when an enemy dies with no attacker and not from a tick.
    /// </summary>
    static void ReportFinish(JOB_TYPE job, WeaponKind? weapon, bool? byPoison)
    {
        var battle = BattleManager.Get();
        battle?.Mission_FinishJob(job);
        if (weapon is { } kind)
            battle?.Mission_FinishWeapon(kind);
        if (byPoison is { } poisoned)
            battle?.Mission_FinishPoison(poisoned);
    }

    /// <summary>Whether this unit is a prey that the row pays for: any, one with a status, or one of a job.</summary>
    bool IsPreyOf(skillParameter row) => (int)row.param0 switch
    {
        0 => true,
        1 => (_charaStatus.getCharaStatusAttackFlag() & row.flag) != 0,
        // No jobs mean any where the whole side is paid, but none where only the killer is.
        2 => row.iParam0.Has(_param.jobType) || row is { iParam0: 0, ability: ABILITY_TYPE.KillUpPlusAll },
        _ => false,
    };

    /// <summary>
    /// The columns differ between the two kinds of row: the share of hp to heal is param4 in KillUp
    /// but param7 in KillUpPlus, where param4 goes to setSupport2. KillUp pays for any prey,
    /// KillUpPlus only for one that IsPreyOf accepts.
    /// </summary>
    void RewardKiller(CharaBehavior killer)
    {
        foreach (var row in killer._param.GetAbilityList(ABILITY_TYPE.KillUp))
        {
            killer._param.AddSkillBonus(row.param1, row.param2, row.param3, 0, 0);
            if (row.param4 != 0)
                killer.Heal(killer._param.HpShare(row.param4), healer: killer);
        }
        foreach (var row in killer._param.GetAbilityList(ABILITY_TYPE.KillUpPlus))
        {
            if (!IsPreyOf(row))
                continue;
            killer._charaStatus.setSupport2(killer, row, PowerUpOf(row, row.param5, row.param6), row.param4);
            if (row.param7 != 0)
                killer.Heal(killer._param.HpShare(row.param7), healer: killer);
        }
    }

    void subAttackedKillUpPlusAll(CharaBehavior killer)
    {
        var members = Arena.Present(killer._type);
        // Units out of bounds neither bring their rows nor get paid.
        members.RemoveAll(static unit => !GroundManager.isInbound(unit.Position));
        foreach (var holder in members)
            foreach (var row in holder._param.GetAbilityList(ABILITY_TYPE.KillUpPlusAll))
            {
                // With 0 in param8 the holder must be the killer; otherwise a kill by any unit of
                // the side will do. Each holder's rows pay by themselves, so two holders with the
                // same row heal the members twice.
                var needsOwnKill = (int)row.param8 == 0;
                if ((needsOwnKill && holder != killer) || !IsPreyOf(row))
                    continue;
                var powerUp = PowerUpOf(row, row.param5, row.param6);
                // Only the paid members must be alive; a holder's rows count without that test.
                foreach (var member in members.Where(static unit => unit.IsAlive))
                {
                    member._charaStatus.setSupport2(killer, row, powerUp, row.param4);
                    // The share is of each member's own hpMax: 0.25 of 1000 heals 250. A share
                    // that rounds down to 0 causes no heal.
                    if (SaturationUtils.FloorToInt(row.param7 * member._param.hpMax) is not 0 and var amount)
                        member.Heal(amount, row.flag | row.flag1, healer: killer);
                }
            }
    }

    /// <summary>One draw for each kind of orb, with the best chance and the best bonus of the stage among its rows.</summary>
    void subAttackedManaHunter(CharaBehavior killer, eDamageType damageType)
    {
        const int anyColour = 0, boosted = 1, mixed = 2, mixedBoosted = 3;
        if (!killer._param.haveAbility(ABILITY_TYPE.ManaHunter) || PlayerManager.Get() is not { } party)
            return;
        for (var kind = anyColour; kind <= mixedBoosted; kind++)
        {
            // null stands for no row of this kind or a failed draw; either way the next kind still
            // gets its own.
            if (subManaHunter(killer, damageType, Arena.StageFlags, kind) is not { } jobs)
                continue;
            if (kind == anyColour)
                party.GenerateManaBonus(Position, 1);
            else if (kind == boosted)
                party.GenerateJobManaBonus(Position, jobs, true);
            else
                party.GenerateMultiManaBonus(Position, jobs, kind != mixed);
        }
    }

    /// <returns>The jobs of the rows for that kind of orb; none if the draw fails.</returns>
    static List<int>? subManaHunter(CharaBehavior killer, eDamageType damageType, int bg_flag, int kind)
    {
        var (chance, bonus, jobs, isCritical) = (0f, 0f, new List<int>(), damageType == eDamageType.Critical);
        foreach (var row in killer._param.GetAbilityList(ABILITY_TYPE.ManaHunter))
        {
            if ((int)row.param9 != kind)
                continue;
            jobs.Add(row.iParam0);
            // Chance and bonus are sought apart and may come from different rows: 0.2 with a
            // fitting bonus of 0.1, beside 0.3 without one, makes 0.4. A row whose stage doesn't
            // fit still counts for chance and jobs.
            chance = Math.Max(chance, damageType == eDamageType.Skill ? row.param2 : isCritical ? row.param1 : row.param0);
            if (((StageBit(row.param6) | StageBit(row.param7) | StageBit(row.param8)) & bg_flag) != 0)
                bonus = Math.Max(bonus, isCritical ? row.param4 : row.param5);
        }
        return jobs.Count > 0 && Arena.Chance(bonus + chance) ? jobs : null;

        // A column below 1 names no stage and matches nothing; 3 gives the mask 8.
        static int StageBit(float number) => number < 1 ? 0 : 1 << (int)number;
    }

    /// <summary>The parts land behind the fallen unit, three abreast.</summary>
    void divideEnemy(eDamageType damageType, CharaBehavior? attacker)
    {
        const float back = -0.7f, aside = 0.75f, askew = 0.1f;
        ReadOnlySpan<int> sides = [0, 1, -1];
        var made = 0;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.Division))
        {
            // Parts are one generation above their parent, which ends the splitting: with 1 in
            // param2 a unit of generation 0 splits, but its parts don't. After a skill kill a row
            // works only if param3 isn't 0.
            if ((damageType == eDamageType.Skill && (int)row.param3 == 0) || _nGeneration >= (int)row.param2)
                continue;
            // made runs on over the rows, so the parts of a second row take the next places
            // instead of the first ones again.
            for (var i = 0; i < (int)row.param1; i++, made++)
            {
                var side = sides[made % sides.Length];
                // The first three parts land at x offsets of -0.7, -0.6 and -0.8 with z offsets of
                // 0, 0.75 and -0.75; the fourth opens the next rank at -1.4.
                var place = Position + new Vector3(back + back * (made / sides.Length) + side * askew, 0, side * aside);
                var lane = GroundManager.GetGroundZ(place.Z);
                // A part whose lane lies off the field is put on the edge and another 0.35 back,
                // so it doesn't share the x of its rank.
                if (lane < 0 || lane >= Arena.Rows)
                    place = new(place.X + back / 2, place.Y, lane < 0 ? GroundManager.GetPosZMin() : GroundManager.GetPosZMax());
                // A negative param0 makes copies of the fallen unit itself.
                divideEnemy_sub(place, (int)row.param0 < 0 ? _param.cid : (int)row.param0);
            }
        }
        if (made > 0)
            attacker?.dispExclamation();
    }

    void divideEnemy_sub(Vector3 place, int cid)
    {
        // The cell is clamped to the field, so the part's walk ends inside it even if place lies
        // beyond. hp and attack come from the parent's own info, or are 100 without one.
        var info = new EnemyInfo
        {
            eneid = cid,
            px = Math.Clamp(GroundManager.GetGroundX(place.X), GroundManager.GetGroundXMin(), GroundManager.GetGroundXMax()),
            pz = Math.Clamp(GroundManager.GetGroundZ(place.Z), GroundManager.GetGroundZMin(), GroundManager.GetGroundZMax()),
            hp = _enemyInfo?.hp ?? 100,
            attack = _enemyInfo?.attack ?? 100,
        };
        var (index, param) = (EnemyManager.Get()?.GetEnemyIndex() ?? 0, new BattleParam());
        // If no enemy can be made for the cid, this part is left out, though divideEnemy still
        // counts its place as used.
        if (!param.CreateEnemy(info, -1))
            return;
        var part = CharacterFactory.CreateCharaBehaviorByParam(eCharaType.ENEMY, param, $"Enemy #{index}", -1, info.pz, Object.Parent);
        (part._index, part._enemyInfo, part._bNotEneset, part._nGeneration) = (index, info, true, _nGeneration + 1);
        (part._moveTarget, part._isMoveReq, part._walkTime) = (GroundManager.GetPos(info.px, info.pz), true, 1);
        // Set before the jump, so that the part leaps from where its parent fell to its own place.
        part.Position = Position;
        part.setJump(0.5f, 1.5f, place, pass_time: 0.001f, nodamage: 0.15f);
        // Joins the battle last, when its generation, goal and jump are already set.
        BattleManager.Get()?.addCharaBehavior(part, true);
    }
}
