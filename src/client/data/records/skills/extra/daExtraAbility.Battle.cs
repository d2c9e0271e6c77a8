/*
 * Gathers the extra abilities of a party into one list of slot and ability, then picks from it the
 * skills that reach a given unit. CreateActiveExtraAbilityListForBattle must run first, once
 * quest, party and helper are settled, because later changes to them don't alter the list.
 * GetMyActiveAbilityListFromExAbility only reads it, so it can be called for one slot after
 * another.
 */
namespace Veylorn;

// The extra abilities of the coming battle, by party slot: main positions, the helper, sub positions, and -1 for the hero.
public sealed partial class daExtraAbility
{
    const int HeroSlot = -1;

    readonly List<(int Slot, ExtraAbility Ability)> _btlActiveExAbility = [];

    public void CreateActiveExtraAbilityListForBattle()
    {
        _btlActiveExAbility.Clear();
        var quest = DataManager.quest.lastPlayedQuest;
        if (quest?.GetSpParty() is { } special)
        {
            // A special party takes its slots straight from the array, with no separate helper or
            // hero.
            for (var i = 0; i < special.Length; i++)
                AddHelper(special[i], i);
            return;
        }
        if (CurrentForm() is not { } form)
            return;

        // With a main form of 4, for example, the main cards take slots 0 to 3, the helper 4 and
        // the sub cards 5 onwards. The helper's slot stays reserved even when nobody fills it.
        var helperSlot = form.mainForm.Length;
        AddCards(form.mainForm, 0);
        if ((quest is null ? DataManager.quest.curFixHelper : DataManager.quest.GetFixedHelperData(quest.quest_id)) is { } helper)
            AddHelper(helper, helperSlot);
        else
            Add(DataManager.battle.selectedHelper?.card, helperSlot);
        AddCards(form.subForm, helperSlot + 1);
        if (form.heroForm >= 1)
            Add(daExpansion.GetCardInfo(form.heroForm), HeroSlot);
    }

    /// <summary>
    /// Writes the skills that reach the unit in a slot into the buffer and returns the written part. Skills
    /// that find no room are left out.
    /// </summary>
    public Span<int> GetMyActiveAbilityListFromExAbility(Span<int> buffer, int slot)
    {
        var count = 0;
        foreach (var (owner, ability) in _btlActiveExAbility)
        {
            foreach (var param in ability.GetAbilityParams())
            {
                if (param is null || !Reaches(param.Target, owner, slot))
                    continue;
                // Tested only when another skill has to go in, so a buffer that is filled exactly
                // logs nothing.
                if (count == buffer.Length)
                {
                    DebugUtils.LogError($"Slot {slot} has more than {buffer.Length} extra abilities; the rest are left out.");
                    return buffer;
                }
                buffer[count++] = param.SkillId;
            }
        }
        return buffer[..count];
    }

    /// <summary>
    /// Self and Max both reach the owner only, so an effect whose skill row is missing, which
    /// reports Max, counts as Self.
    /// </summary>
    static bool Reaches(ExtraAbilityParam.TargetType target, int owner, int slot) => target switch
    {
        ExtraAbilityParam.TargetType.All => true,
        ExtraAbilityParam.TargetType.FirstChara => slot == 0,
        _ => slot == owner,
    };

    static PartyForm? CurrentForm()
    {
        var index = DataManager.battle.partyIdx;
        return DataManager.battle.lastMode switch
        {
            BattleMode.Tower => DataManager.tower.player?.GetPartyForm(index),
            BattleMode.Conquest => DataManager.conquest.GetPartyForm(index),
            _ => DataManager.user.player?.GetPartyForm(index),
        };
    }

    void AddCards(long[] cards, int firstSlot)
    {
        // An empty place adds nothing but still uses up its slot number, so the cards behind it
        // keep theirs.
        for (var i = 0; i < cards.Length; i++)
            if (cards[i] > 0)
                Add(DataManager.user.player?.GetCardInfoByIndex(cards[i]), firstSlot + i);
    }

    void AddHelper(FixedHelperData? helper, int slot)
    {
        if (helper is not null && IsExtraAbilityHolder(helper.cid))
            Add(helper.makeCardInfo(), slot);
    }

    void Add(CardInfo? card, int slot)
    {
        if (card is not null && GetExtraAbility(card.ID, card.limit_break) is { } ability)
            _btlActiveExAbility.Add((slot, ability));
    }
}
