/*
 * Releases one level of an expansion per request, once a certain quest has opened the feature.
 * Release finds the entry and the card, checks the conditions, takes the items and only then
 * records the level on the card.
 */
namespace Veylorn.Server;

/// <summary>Each character's expansions are released level by level, on the strongest card of that character.</summary>
public sealed class Expansions : Feature
{
    const int OpenedBy = 210110, NewCardType = 2;

    public override void Map(Routes routes) => routes.Changes("/expansion/set", Release);

    /// <summary>
    /// The flag is only ever set here, never cleared.
    /// </summary>
    public override void OnChange(Call call, Player before) => call.Player.user.is_gunki_enable |= call.Player.finished.Contains(OpenedBy);

    static void Release(Call call)
    {
        var (player, cid, id, level) = (call.Player, call.Int("cid"), call.Int("eid"), call.Int("lv_idx"));
        call.Require(player.user.is_gunki_enable, Result.ExpansionQuestUnfinished);
        var entries = call.World.Expansions.GetValueOrDefault(cid) ?? throw new Refusal(Result.ExpansionNotExist);
        var entry = Array.Find(entries, entry => entry.id == id) ?? throw new Refusal(Result.ExpansionEntryNotExist);
        // Among cards of equal level the lowest idx wins, so the choice is stable.
        var card = player.card.Where(card => card.type == 0 && card.id == cid).OrderByDescending(card => card.lv).ThenBy(card => card.idx).FirstOrDefault()
            ?? throw new Refusal(Result.NotHaveCards);
        // Levels count from 0, so -1 stands for none released, and level 0 comes first.
        int Released(int entryId) => card.expansion?.FirstOrDefault(released => released.id == entryId)?.lv_idx ?? -1;

        call.Require(entry.border_quest is not { quest_id: > 0 } quest || player.finished.Contains(quest.quest_id), Result.ExpansionQuestUnfinished);
        call.Require(entry.border_skills.All(other => Released(other.id) >= other.lv), Result.ExpansionQuestUnfinished);
        call.Require(level > Released(id), Result.ExpansionAcquired);
        // Levels can't be skipped: with 0 released in a list of three, only 1 passes, while 2 is
        // refused.
        call.Require(level == Released(id) + 1 && level < entry.lv_list.Length, Result.ExpansionLevelNotExist);

        foreach (var need in entry.lv_list[level].items.Where(need => need.val > 0))
            Rewards.PayItem(call, need.item_id, need.val);
        // The old entry is replaced, so a card holds one record per expansion, with its highest
        // level.
        card.expansion = [.. (card.expansion ?? []).Where(released => released.id != id), new(id, level)];
        // Even into a full box: the reward scene that follows shows this card.
        if (entry.skill_type == NewCardType)
            Growth.AddCard(call.World, player, entry.lv_list[level].cid);
    }
}
