/*
 * Covers rows that are handed out while a party is made and rows that raise rewards. For the
 * first, AttacksOfNewParty builds two fresh units and returns their attack factors, so 1.1 shows
 * who received row 1021. For the second, Listed proves that blows still cost 1000 both ways and
 * names the matching card filters, while MarksCard asks whether the running event marks a card.
 * These helpers write to the shared DataManager, so each sets what it reads.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

// The kinds that act before a battle or after it. What the server pays for them is in GameServerTests.
public sealed partial class AbilityKindTests
{
    /// <summary>Row 1021 of the sample world makes the attack 1.1 times as strong.</summary>
    Case[] SomeRowsHandOutOthersAsThePartyIsMade =>
    [
        new("HeroicSetStPartyAbility 1 s0=1021 i0=2", () => AttacksOfNewParty(My._listSkill), "1.1 1"),
        new("HeroicSetStPartyAbility 0 s0=1021 i0=2", () => AttacksOfNewParty(My._listSkill), "1 1.1"),
        new("HeroicSetStPartyAbility 0 0 0 0 0 0 0 0 4 s0=1021", () => AttacksOfNewParty(My._listSkill), "1 1"),
        new("ExtraAbility 0 s0=1021", ArchersExtra, "1 1.1"),
        new("ExtraAbility 1 s0=1021", ArchersExtra, "1.1 1.1"),
        new("ExtraAbility 2 s0=1021", ArchersExtra, "1.1 1"),
    ];

    /// <summary>
    /// In the last case the row for -1 counts beside the one for the selected 4, and the row for 5
    /// does not: 2.9 and 3 make 5, with the fraction dropped.
    /// </summary>
    Case[] RewardsLeaveTheFightAsItIs =>
    [
        new($"NONE 1 {Values}", Listed, "1000 1000 "),
        new($"Gold 1 {Values}", Listed, "1000 1000 GoldUp"),
        new($"Treasure 1 {Values}", Listed, "1000 1000 TreasureUp"),
        new($"Experience 1 {Values}", Listed, "1000 1000 ExpUp"),
        new($"WalkPoint 1 {Values}", Listed, "1000 1000 RecoverAp"),
        new($"RaidPointUp 1 {Values}", Listed, "1000 1000 "),
        new($"BelovedUp 1 {Values}", Listed, "1000 1000 "),
        new("EventPointUp 9", () => (MarksCard(9, mopUp: false), MarksCard(8, mopUp: false), MarksCard(9, mopUp: true)), "True False False"),
        new("MopUpPointUp 9 0", () => (MarksCard(9, mopUp: true), MarksCard(8, mopUp: true), MarksCard(9, mopUp: false)), "True False False"),
        new("UzuID -1 2.9; UzuID 4 3; UzuID 5 100", () =>
        {
            // MarksCard writes a row into this same weapon; zero keeps it out of a sum that is
            // meant to come from skillid.
            DataManager.weapon.get(My.weaponID)!.skill = 0;
            DataManager.Uzu.SetSelectedUzuInfo(new(4, 0, 0, "", 1, 0, 0, 0));
            return (Listed(), new CardInfo(Sword, CardType.Chara) { skillid = [.. My._listSkill.Select(row => row.skillid)] }.getUzuAbilityPoint());
        }, "1000 1000 UzuPointUp 5"),
    ];

    /// <summary>A blow dealt, a blow taken, and the filters of the card list that find the row.</summary>
    static object Listed()
    {
        var row = My._listSkill[0];
        // The filters are worked out here, before IsFilterType is asked. A row that matches none
        // leaves an empty end: "1000 1000 ".
        row.CalcSkillFilterType();
        return (Dealt(eDamageType.Normal), Taken(), string.Join(" ", Enum.GetValues<skillParameter.eSkillFilterType>().Where(row.IsFilterType)));
    }

    /// <summary>Whether an event marks a card whose weapon has the row.</summary>
    static bool MarksCard(int eventId, bool mopUp)
    {
        // The period runs from 1 to the largest int, so the dates cannot decide the result; the id
        // and the mop-up flag do.
        DataManager.gameinfo.cover = new() { cover_id = eventId, dist_start = 1, main_start = 1, dist_end = int.MaxValue, event_end = int.MaxValue, is_mop_up = mopUp };
        DataManager.clientData.activeQuestDigest = null;
        DataManager.weapon.get(My.weaponID)!.skill = FirstRow;
        return new CardInfo(Sword, CardType.Chara) { weaponid = My.weaponID }.IsCoverAbility();
    }

    static object ArchersExtra()
    {
        DataManager.extraAbility.FromJSONDictionary((Dictionary<string, object?>)Json.Deserialize(
            $$"""{"extra_ability_info": [{"cid": {{Bow}}, "extra_abilities": [{"skill_ids": [{{FirstRow}}]}]}]}""")!);
        // The active list is built from the rows just loaded, so this has to follow the JSON and
        // precede the making of the party.
        DataManager.extraAbility.CreateActiveExtraAbilityListForBattle();
        return AttacksOfNewParty(null);
    }

    /// <summary>The warrior in the first slot, then the archer in the second.</summary>
    static object AttacksOfNewParty(skillParameter[]? heroRows)
    {
        return (Attack(Sword, 0), Attack(Bow, 1));

        // The card brings no rows of its own, so a factor other than 1 comes from the hero's rows
        // or the extra abilities.
        float Attack(int cid, int slot)
        {
            var param = new BattleParam();
            param.CreatePlayer(new(cid, CardType.Chara) { idx = 1, HP = 1, skillid = [] }, partyOrder: slot, heroSkillParam: heroRows);
            return param.GetAbilityAttack(eCharaType.PLAYER, null, true, eDamageType.Normal);
        }
    }
}
