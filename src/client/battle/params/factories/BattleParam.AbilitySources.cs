/*
 * Gathers skill rows for one unit from two sides: GearAbilities takes what hangs on the card and
 * its weapon, GrantedAbilities what the mode, the events, the party and the account add. Both
 * build their whole list at once, from the state at the time of the call. The unit's cid, slot and
 * role flags are read on the way, so these must be set before.
 */
namespace Veylorn;

// Where a party member's abilities come from, besides the card and its supporter.
public sealed partial class BattleParam
{
    const int HeroicPowerUps = 3;

    /// <summary>
    /// Ids of 0 or less and ids without a row drop out; the others keep their order, and an id
    /// named twice gives its row twice.
    /// </summary>
    internal static IEnumerable<skillParameter> KnownRows(IEnumerable<int> ids) => ids.Where(id => id > 0).Select(DataManager.skill.get).OfType<skillParameter>();

    static bool IsEventQuest => DataManager.quest.lastPlayedQuest?.type == QuestType.Event;
    static bool IsNewRaid => DataManager.battle.lastMode is BattleMode.NewRaidBoss or BattleMode.NewRaidAngerBoss;

    /// <summary>
    /// The weapon's own skill goes before those of its runes. Heroic expansions are left out here,
    /// and only a hero gets the heroic power-ups, which are copied out of their stack buffer
    /// because the list outlives it.
    /// </summary>
    IEnumerable<skillParameter> GearAbilities(CardInfo card) =>
    [
        .. (WeaponRuneSkillParams ?? []).Prepend(WeaponSkillParam).OfType<skillParameter>(),
        .. ValidRows(daExpansion.GetCurrentExpansionAbility(card)?.Where(e => e.type != (int)ExpansionSkillType.Heroic).Select(e => e.GetAbilityId())),
        .. ValidRows(isHero ? DataManager.heroicSkill.GetHeroicPowerUp(stackalloc int[HeroicPowerUps], card).ToArray() : null),
    ];

    /// <summary>
    /// The duel gate grants no union passives, and borrowed or special units get no group
    /// abilities, since those depend on the levels of the player's own account. A hero's row isn't
    /// added itself: its str0 names the row that is.
    /// </summary>
    IEnumerable<skillParameter> GrantedAbilities(skillParameter? crossWorld, IReadOnlyList<skillParameter>? heroRows) =>
    [
        .. RaidAbilities(),
        .. CoverAbilities(),
        .. DataManager.battle.lastMode == BattleMode.DuelGate ? [] : UnionPassives(),
        .. ExtraAbilities(PartyOder),
        .. DataManager.sympathyAbility.getSympathyAbilityList(cid),
        .. isHelper || isFriend || isSPHelper || isSpParty ? [] : GroupAbilities(),
        .. crossWorld is null ? (skillParameter[])[] : [crossWorld],
        .. KnownRows((heroRows ?? []).Where(IsReachedByHero).Select(row => NumberIn(row.str0))),
    ];

    /// <summary>An id that a row keeps in a text; 0 when the text is none.</summary>
    internal static int NumberIn(string text) => int.TryParse(text, out var number) ? number : 0;

    /// <summary>
    /// A param0 that truncates to 0, such as 0.5, leaves the choice to Matches; any other reaches
    /// only the unit in slot 0.
    /// </summary>
    bool IsReachedByHero(skillParameter row) =>
        row.ability == ABILITY_TYPE.HeroicSetStPartyAbility && ((int)row.param0 != 0 ? PartyOder == 0 : Matches(row.iParam0, WeaponsOf(row), row.param8));

    IEnumerable<skillParameter> RaidAbilities()
    {
        var info = DataManager.gameinfo;
        if (DataManager.battle.lastMode == BattleMode.RaidBoss)
            return ValidRows(info.raid?.sp_cards?.Where(card => card.cid == cid).Select(card => card.skill_id));
        var rows = new List<skillParameter>();
        // The period is judged at the battle's start time, not at the time of this call.
        if (IsNewRaid && info.GetNewRaidPeriod(BattleManager.BattleStartTime) is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent)
            info.new_raid?.GetNewRaidAbility(rows, cid);
        return rows;
    }

    IEnumerable<skillParameter> CoverAbilities() =>
        IsEventQuest && DataManager.cover.isOpen && DataManager.cover.masterData?.GetEventAbilityInfo(cid) is { } card ? ValidRows([card.skillid]) : [];

    IEnumerable<skillParameter> UnionPassives() =>
        (DataManager.unionPassive.Released.GetValidUnionPassiveCharas(_CharaParameter) ?? [])
        .SelectMany(holder => ValidRows(holder.GetUnionPassiveAbility()?.SkillIds));

    static IEnumerable<skillParameter> ExtraAbilities(int slot) =>
        ValidRows(DataManager.extraAbility.GetMyActiveAbilityListFromExAbility(stackalloc int[_abilityGetBufferSize], slot).ToArray());

    /// <summary>Variants share the levels of their source, but may have rows of their own.</summary>
    IEnumerable<skillParameter> GroupAbilities()
    {
        if (DataManager.user.player is not { } player || DataManager.groupExpansion.GetCharaGroupExpansion(cid) is not { } group)
            return [];
        // Position and level together name a skill: the level at index 2 asks for the group's
        // skill 2 at that level. The group is looked up by the unit's own cid, the levels by that
        // of its source.
        return KnownRows(player.GetGroupExpansionLvs(DataManager.chara.getSrcOrOwnCharaId(cid)).Select((level, i) => group.GetGroupExpansionSkillId(i, level)));
    }
}
