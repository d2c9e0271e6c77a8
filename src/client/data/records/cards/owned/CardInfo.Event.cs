/*
 * Tells whether running events reward or strengthen a card, mostly for marking it. IsEventAbility
 * joins the checks for one kind of battle, and a single hit is enough. The checks read the current
 * event state from DataManager on each call and compare it with the card's master row, its own
 * skills or the skill of its equipped weapon. Nothing is stored here, so an answer holds only
 * until the event, the selected quest or the weapon changes. An event or master row that is
 * missing gives false.
 */
using BattleType = Veylorn.ClientData.BattleType;

namespace Veylorn;

// Marks for cards that a running event rewards. The server reckons the bonus itself.
public sealed partial class CardInfo
{
    /// <summary>Whether any event that matters to this kind of battle rewards the card.</summary>
    public bool IsEventAbility(int difficultyKind, BattleType battleType, bool isSpGuest) =>
        battleType is BattleType.None or BattleType.Raid or BattleType.RaidAnger && IsRaidAbility()
        || IsNewRaidAbilityWithBattleType(battleType, isSpGuest)
        || battleType is BattleType.None or BattleType.Touha or BattleType.MopUpA or BattleType.MopUpB && IsCoverAbility()
        || IsUzuAbilityWithBattleType()
        || IsTowerAbilityWithBattleType(false)
        || battleType is BattleType.None or BattleType.Normal or BattleType.Touha or BattleType.MopUpA or BattleType.MopUpB
            && IsMedalHuntAbility(isSpGuest)
        || battleType is BattleType.Normal && IsQuestAbility(difficultyKind);

    /// <summary>
    /// Passes on a listed special card or on the equipped weapon's skill, and either must name the
    /// raid that is open.
    /// </summary>
    public bool IsRaidAbility()
    {
        if (DataManager.gameinfo.raid is not { } raid || !raid.isOpen())
            return false;
        // Being listed isn't enough: an entry whose skill names another raid is passed over, and
        // the search goes on.
        foreach (var card in raid.sp_cards ?? [])
            if (card.cid == ID && IsForRaid(DataManager.skill.get(card.skill_id)))
                return true;
        return IsForRaid(WeaponSkill);

        bool IsForRaid(skillParameter? skill) =>
            skill is { ability: ABILITY_TYPE.TargetRaidID or ABILITY_TYPE.RaidIDPlus } && (int)skill.param0 == raid.raid_id;
    }

    /// <summary>
    /// Unlike IsEventAbility, this turns BattleType.None down.
    /// </summary>
    public bool IsRaidAbilityWithBattleType(BattleType battleType) =>
        battleType is BattleType.Raid or BattleType.RaidAnger && IsRaidAbility();

    /// <summary>Whether a list of the newer raid's special cards has this one.</summary>
    public bool IsNewRaidBuffRate(NewRaidBellSmashPtSpCards?[]? buffArray) =>
        buffArray?.Any(entry => entry?._rateList is { Length: > 0 } && entry._cards?.Contains(ID) == true) ?? false;

    public bool IsNewRaidSmashPointRate() => IsNewRaidBuffRate(DataManager.gameinfo.new_raid?._smashPtSpCards);
    public bool IsNewRaidBellRate() => IsNewRaidBuffRate(DataManager.gameinfo.new_raid?._belPtSpCards);

    /// <summary>Its bosses reward cards with points; every other battle with the bells that lead to them.</summary>
    public bool IsNewRaidAbilityWithBattleType(BattleType battleType, bool isSpGuest)
    {
        // Only the prologue and the main event count; in any other period the lists aren't read.
        if (isSpGuest || type != CardType.Chara
            || DataManager.gameinfo.GetNewRaidPeriod() is not (daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent))
            return false;
        // None stands for no particular battle here, so either list will do.
        return battleType switch
        {
            BattleType.Raid or BattleType.RaidAnger or BattleType.Uzu or BattleType.Tower => false,
            BattleType.NewRaid or BattleType.NewRaidAnger => IsNewRaidSmashPointRate(),
            BattleType.None => IsNewRaidSmashPointRate() || IsNewRaidBellRate(),
            _ => IsNewRaidBellRate(),
        };
    }

    public bool IsCoverAbility()
    {
        // The cover event must be open and in its main part, neither in the prologue nor finished.
        if (DataManager.gameinfo.cover is not { } cover || !cover.isOpen() || cover.isPrologue() || cover.isMainFinished())
            return false;
        // A weapon skill made for another cover event is dropped here, so the tests below needn't
        // compare the id again.
        var skill = WeaponSkill is { } row && (int)row.param0 == cover.cover_id ? row : null;
        // In a mop-up event only the weapon skill counts; the card lists below are not asked.
        if (cover.is_mop_up)
            return skill?.ability == ABILITY_TYPE.MopUpPointUp && IsForMopUp((int)skill.param1);
        return skill?.ability == ABILITY_TYPE.EventPointUp
            || cover.sp_cards?.Contains(ID) == true
            || DataManager.cover.masterData?.GetEventAbilityInfo(ID) is not null;
    }

    /// <summary>
    /// With an active quest, 0 or less fits any mop-up point: if the quest has point 3, then 0 and
    /// 3 pass and 4 fails. A quest whose point is 0 passes nothing.
    /// </summary>
    static bool IsForMopUp(int pointId) => DataManager.clientData.activeQuestDigest is { } quest
        ? quest.mop_up_point_id != 0 && (pointId <= 0 || pointId == quest.mop_up_point_id)
        : pointId >= 0;

    public bool IsCoverAbilityWithBattleType(BattleType battleType) =>
        battleType is BattleType.Touha or BattleType.MopUpA or BattleType.MopUpB && IsCoverAbility();

    // No card has an ability for these two events.
    public bool IsConquestAbilityWithBattleType(BattleType battleType) => false;
    public bool IsSpeedrunAbilityWithBattleType() => false;

    /// <summary>Whether the card gains from the vortex that is chosen: by a skill, or by coming from its home.</summary>
    public bool IsUzuAbility() =>
        type == CardType.Chara && DataManager.Uzu.selectedInfo is { } uzu
        && (UzuSkills(uzu).Any()
            || DataManager.clientData.battleType == BattleType.Uzu && uzu._homeRate > 0 && cacheCharaParameter?.home == uzu._home);

    /// <summary>
    /// The battle comes from clientData, not from the argument given to IsEventAbility.
    /// </summary>
    public bool IsUzuAbilityWithBattleType() => DataManager.clientData.battleType == BattleType.Uzu && IsUzuAbility();

    /// <summary>
    /// Adds up param1 of each matching skill, so 10 and 5 give 15. Coming from the vortex's home
    /// adds nothing, so IsUzuAbility can be true while this is 0.
    /// </summary>
    public int getUzuAbilityPoint() =>
        type == CardType.Chara && DataManager.Uzu.selectedInfo is { } uzu ? UzuSkills(uzu).Sum(skill => (int)skill.param1) : 0;

    /// <summary>
    /// Yields the card's own skills and then the weapon's. A param0 of -1 fits every vortex, and
    /// ids without a row drop out in the filter.
    /// </summary>
    IEnumerable<skillParameter> UzuSkills(UzuSelectedInfo uzu) =>
        from skill in (skillid ?? []).Select(DataManager.skill.get).Append(WeaponSkill)
        where skill?.ability == ABILITY_TYPE.UzuID && ((int)skill.param0 == -1 || (int)skill.param0 == uzu._uzuId)
        select skill;

    public bool IsTowerAbilityWithBattleType(bool isHeroic) =>
        DataManager.clientData.battleType == BattleType.Tower && IsTowerAbility(isHeroic);

    /// <summary>Whether a skill strengthens the card on the tower's floor of today, as a hero or as a member.</summary>
    public bool IsTowerAbility(bool is_hero)
    {
        // IsForJob needs the character's row for its job.
        if (type != CardType.Chara || cacheCharaParameter is not { } chara)
            return false;
        // Limits are compared strictly: a param1 of 30 passes while this is 29 and fails once it
        // is 30.
        var floor = DataManager.tower.NowFloorNo;
        if (is_hero)
            foreach (var id in DataManager.heroicSkill.GetHeroicPowerUp(stackalloc int[3], this))
                if (Has(id, anyScopeBelow: false))
                    return true;
        // Heroes come here too when no heroic skill matched. StrengthTower on the weapon or in a
        // sub skill counts whatever its scope, but StrengthHealerTower must still fit.
        return WeaponSkill is { } weapon && IsAhead(weapon, anyScope: true)
            || skillid?.Any(id => Has(id, anyScopeBelow: true)) == true;

        bool Has(int id, bool anyScopeBelow)
        {
            if (DataManager.skill.get(id) is not { } skill)
                return false;
            // A tower skill of the card's own needs no last floor, and its sub skills don't count.
            if (skill.ability == ABILITY_TYPE.StrengthTower)
                return IsInScope(skill) && IsForJob(skill) && ((int)skill.param1 == 0 || skill.param1 > floor);
            // StrengthTower has returned above, so the skill itself can pass only as
            // StrengthHealerTower. Sub skills are followed one level deep.
            return IsAhead(skill, anyScope: false)
                || skill.sub?.Any(sub => DataManager.skill.get(sub) is { } row && IsAhead(row, anyScopeBelow)) == true;
        }

        // param1 is the last floor on which the skill works.
        bool IsAhead(skillParameter skill, bool anyScope) => (int)skill.param1 != 0 && skill.param1 > floor && skill.ability switch
        {
            ABILITY_TYPE.StrengthTower => IsForJob(skill) && (anyScope || IsInScope(skill)),
            ABILITY_TYPE.StrengthHealerTower => IsInScope(skill),
            _ => false,
        };

        // param0: 0 for every unit, 1 for heroes, 2 for the others.
        bool IsInScope(skillParameter skill) => (int)skill.param0 == 0 || (int)skill.param0 == (is_hero ? 1 : 2);

        // iParam0 has one bit per job number: 5 is binary 101 and admits jobs 0 and 2. 0 admits
        // all.
        bool IsForJob(skillParameter skill) =>
            skill.param8 == 1 || skill.iParam0 == 0 || (skill.iParam0 >> (int)chara.jobtype & 1) == 1;
    }

    /// <summary>Whether the selected quest strengthens the character.</summary>
    public bool IsQuestAbility(int difficultyKind)
    {
        if (type != CardType.Chara || cacheCharaParameter is not { } chara)
            return false;
        // Without a selected quest there are no rules, and the answer is false.
        var rules = DataManager.clientData.selectedQuestDigest?.GetLimitBattleData(difficultyKind) ?? [];
        return rules.Any(rule => rule?.param is { } param && rule.category switch
        {
            LimitBattleType.up_home => param.home?.Contains(chara.home) == true || param.home?.Contains(chara.battle_home) == true,
            LimitBattleType.up_job => param.enable_jobs?.Contains((int)chara.jobtype) == true,
            LimitBattleType.up_newgeneration => chara.isDenjuFrom,
            _ => false,
        });
    }

    public bool IsMedalHuntAbility(bool isSpGuest)
    {
        // Other kinds of card stop here as well, since they have no character row.
        if (isSpGuest || cacheCharaParameter is not { } chara || DataManager.medalHunt.GetCurrentMaster() is not { } hunt || !hunt.IsEventOpen())
            return false;
        // An entry with rate 0 doesn't count, but a later one for the same character still can.
        foreach (var card in hunt.cards_rate_list ?? [])
            if (card.cid == chara.cid && card.rate > 0)
                return true;
        return false;
    }

    /// <summary>
    /// Null without a weapon row or a skill id above 0. The row is cached, so a changed weaponid
    /// shows only after UpdateWeaponID or updateCacheClassData.
    /// </summary>
    skillParameter? WeaponSkill => GetCacheWeaponParam() is { skill: > 0 and var id } ? DataManager.skill.get(id) : null;
}
