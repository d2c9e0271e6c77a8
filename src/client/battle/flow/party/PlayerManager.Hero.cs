/*
 * Brings heroes onto the field and prepares what they give to others. AppearHeroicSkill checks
 * each hero's conditions for a wave's start or a long chain, uses BringIn to place it if it is not
 * there, and then grants the heroic state. HeroSkills and SetUpHero belong to the building of the
 * party: the first must run before the units are created, as its rows go into their parameters,
 * the second once they are all in Party.
 */
using System.Numerics;
using static Veylorn.daHeroicSkill;

namespace Veylorn;

// The party's hero waits beside the field until a wave or a chain calls for it.
public sealed partial class PlayerManager
{
    const int HeroComesFrom = 7;

    public bool IsHeroAppearing() =>
        Party.Exists(static unit => unit is { _param.isHero: true, _isActive: true, IsAlive: true, isParachuting: true } && GroundManager.isInbound(unit.Position));

    /// <param name="chain">The length of the chain; 0 at a wave's start.</param>
    /// <returns>Whether a hero came in.</returns>
    public bool AppearHeroicSkill(int chain)
    {
        var (enemies, came) = (EnemyManager.Get()!, false);
        foreach (var hero in Party.FindAll(static unit => unit._param.isHero))
        {
            var card = daExpansion.GetCardInfoBattle(hero._param);
            // nNowWave counts from 0: with three waves, 2 is the last one, and TargetWave is asked
            // about number 3. BossWave and MaxChain are asked with the number of times this hero
            // has been called so far.
            var isDue = chain == 0
                ? enemies.nNowWave + 1 == enemies.GetMaxWave() && Meets(AppearType.LastWave, 0) || Meets(AppearType.TargetWave, enemies.nNowWave + 1)
                    || enemies.IsBossMode && Meets(AppearType.BossWave, hero._nHeroicCount)
                : chain >= Constants.MAX_SKILL_CHAIN && Meets(AppearType.MaxChain, hero._nHeroicCount);
            var isThere = hero is { _isActive: true, IsAlive: true } && GroundManager.isInbound(hero.Position);
            // A hero already on the field ignores a chain. At a wave's start its heroic state is
            // renewed and counted, but it does not count as having come.
            if (!isDue || isThere && chain > 0)
                continue;
            if (!isThere)
                BringIn(hero);
            hero.setHeroic(1, 1, 1, 1);
            hero._nHeroicCount++;
            if (isThere)
                continue;
            came = true;
            hero._statusGage?.ShowHeroicSkillGauge();
            // Reached by newcomers alone, so a hero that stayed on the field gets no fresh
            // awakening gauge.
            if (hero._param.HasAwakeningAbility())
            {
                hero._param.AddAwakening(Constants.AWAKEN_GAUGE_MAX, bResetWaitTime: false);
                hero._statusGage?.SetAwakenGauge((float)hero._param.awakenGauge / Constants.AWAKEN_GAUGE_MAX);
            }

            bool Meets(AppearType type, int number) => DataManager.heroicSkill.IsAppear(card, type, number);
        }
        return came;
    }

    static void BringIn(CharaBehavior hero)
    {
        // The starting point is asked for without clamping, so that it can lie beyond the field.
        var (outside, middle) = (GroundManager.GetPosNoClamp(HeroComesFrom, 1), GroundManager.GetPos(4, 1));
        var target = GroundManager.IsLargeField ? GroundManager.GetPos(6, 2) : middle;
        hero.SetActive(true);
        hero.SetState(eCharaState.Wait);
        hero.charaDisappearance = false;
        if (CharacterFactory.CanAppear(hero))
        {
            hero.Position = target;
            hero.SetAppearAnime(CharacterFactory.AppearState);
            hero.SetActionTime(0.3f);
            hero.SetBerserk(false);
            (hero._isMoveReq, hero._moveTarget) = (true, target);
        }
        else
        {
            // On the large field the hero leaps on the spot, elsewhere it comes in from outside.
            Leap(hero, GroundManager.IsLargeField ? target : outside, target);
            if (hero._param._CharaParameter?.SkillVoice is { } voice)
                SoundManager.GetSePlayer().PlayVoice(voice, target, 1, 1.2f);
        }
        hero._returnTarget = target;
        if (hero.buddyChara is not { } buddy)
            return;
        buddy.SetActive(true);
        // The buddy leaps from outside to the middle on either field, even when the hero's own
        // target is another cell.
        Leap(buddy, outside, middle);
    }

    /// <summary>
    /// The position is set first because setJump is told just where the leap ends.
    /// </summary>
    static void Leap(CharaBehavior unit, Vector3 from, Vector3 to)
    {
        (unit.Position, unit._parachuteType, unit._bOnceEndJump) = (from, true, false);
        unit.setJump(0.6f, 2, to, pass_time: 0.01f);
        unit.SetActionTime(0.8f);
        (unit._isMoveReq, unit._moveTarget) = (true, to);
    }

    /// <summary>The abilities that a hero gives the others from the start.</summary>
    static List<skillParameter>? HeroSkills(CardInfo? hero)
    {
        if (hero is null)
            return null;
        int[] ids =
        [
            .. hero.skillid ?? [], DataManager.weapon.get(hero.weaponid)?.skill ?? 0,
            .. DataManager.extraAbility.GetMyActiveAbilityListFromExAbility(new int[BattleParam._abilityGetBufferSize], -1),
        ];
        // Ids without a skill drop out here. Sub-abilities are added before the filter, so that
        // they can pass it too.
        var rows = ids.Select(DataManager.skill.get).OfType<skillParameter>().ToList();
        BattleParam.addSubAbility(ref rows);
        return rows.FindAll(static row => row.ability == ABILITY_TYPE.HeroicSetStPartyAbility);
    }

    /// <summary>
    /// Does nothing unless both the share of HP and param5 are above zero. The healing is worked
    /// out from each receiver's own maximum HP.
    /// </summary>
    void SetUpHero()
    {
        if (_battleManager.GetHeroicChara(eCharaType.PLAYER) is not { } hero || hero._param.GetAbility(ABILITY_TYPE.HeroicSetUp) is not { param4: > 0, param5: > 0 } row)
            return;
        foreach (var unit in Party)
            if (row.iParam0.Admits(unit._param.jobType) && BattleParam.IsTargetHome((int)row.param8, unit))
                unit._charaStatus.setTimeHeal(hero, row, row.skillid, row.ability, SKILL_TYPE.NONE, ShareOfHp(unit, row.param4), row.param5, 0, bMultiCheck: false);
    }
}
