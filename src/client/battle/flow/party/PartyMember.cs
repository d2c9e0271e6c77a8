namespace Veylorn;

/// <summary>Somebody who goes into battle on the party's side, from wherever they come.</summary>
/// <param name="Order">The place in the party: the main members from 0, then the helper, then the reserve; -1 for the party's own hero.</param>
sealed record PartyMember(CardInfo Card, int Order)
{
    const int HelperOrder = PartyForm.MainNum, FirstSubOrder = HelperOrder + 1;

    public CardInfo? Supporter { get; init; }
    /// <summary>Another player's card.</summary>
    public FriendInfo? Friend { get; init; }
    /// <summary>Given by the quest.</summary>
    public bool IsFixed { get; init; }
    public bool isSPParty { get; init; }
    public bool IsHero { get; init; }

    public bool IsOwn => !IsFixed && Friend is null;
    public bool IsSub => Order >= FirstSubOrder;
    public int WeaponId => Card.skin_id >= 1 ? Card.skin_id : Card.weaponid;

    /// <summary>The party of the battle that was entered: the quest's own, or the player's with its helper.</summary>
    public static List<PartyMember> OfBattle() =>
        [.. (DataManager.quest.lastPlayedQuest?.GetSpParty() is { } special ? subGenerateParty_SPParty(special) : subGenerateParty_NormalParty()).OfType<PartyMember>()];

    /// <returns>None for a card whose character is unknown.</returns>
    public BattleParam? CreateParam(IReadOnlyList<skillParameter>? heroSkills)
    {
        if (IsOwn)
            Card.supporterIdx = Supporter?.idx ?? -1;
        var (level, points) = IsOwn
            ? (DataManager.charaFavorLv.GetCharaFavorLv(Card.ID), DataManager.charaFavorLv.getCharaFavorVal(Card.ID))
            : (Friend?.beloved_lv ?? 0, Friend?.beloved ?? 0);
        var param = new BattleParam();
        var isKnown = param.CreatePlayer(Card, bHelper: !IsOwn, bFriend: IsFixed || Friend?.isFriend == true,
            bMaster: Friend?.isTeacher == true, bDisciple: Friend?.isStudent == true,
            bNPC: IsFixed, IsHero, isSPParty, bOwnHelper: Friend?.IsOwnHelper == true, Friend, level == 0 && points > 0 ? daCharaFavorLv.CalcFavorLv(points) : level,
            Order, IsHero ? null : heroSkills, Supporter);
        return isKnown ? param : null;
    }

    static IEnumerable<PartyMember?> subGenerateParty_SPParty(FixedHelperData[] special) =>
        special.Select(static (data, order) => Fixed(data, order) is { } one ? one with { isSPParty = true, IsHero = data.is_heroic } : null);

    static PartyMember?[] subGenerateParty_NormalParty()
    {
        var entry = DataManager.battle;
        var form = entry.lastMode switch
        {
            BattleMode.Tower => DataManager.tower.player?.GetPartyForm(entry.partyIdx),
            BattleMode.Conquest => DataManager.conquest.GetPartyForm(entry.partyIdx),
            _ => DataManager.user.player?.GetPartyForm(entry.partyIdx),
        } ?? new();
        var main = form.mainForm.Select((card, slot) => Own(card, form.supMainForm[slot], slot));
        return [.. main, Helper(), .. subGenerateParty_NormalPartyCreateSub(form), subGenerateParty_CreateHero(form)];
    }

    /// <summary>The reserve ends at its first empty slot.</summary>
    static IEnumerable<PartyMember?> subGenerateParty_NormalPartyCreateSub(PartyForm form) =>
        form.subForm.TakeWhile(static card => card >= 0).Select((card, slot) => Own(card, form.supSubForm[slot], FirstSubOrder + slot));

    static PartyMember? subGenerateParty_CreateHero(PartyForm form) =>
        form.heroForm > 0 && daExpansion.GetCardInfo(form.heroForm) is { } hero ? new(hero, -1) { IsHero = true } : null;

    static PartyMember? Own(long cardIndex, long supporterIndex, int order) =>
        CardAt(cardIndex) is { } card ? new(card, order) { Supporter = CardAt(supporterIndex) } : null;

    static CardInfo? CardAt(long index) => index < 0 ? null : DataManager.user.player?.GetCardInfoByIndex(index);

    static PartyMember? Helper()
    {
        var quests = DataManager.quest;
        return Fixed(quests.lastPlayedQuest is { } quest ? quests.GetFixedHelperData(quest.quest_id) : quests.curFixHelper, HelperOrder)
            ?? (DataManager.battle.selectedHelper is { card: { } card } friend ? new(card, HelperOrder) { Friend = friend } : null);
    }

    static PartyMember? Fixed(FixedHelperData? data, int order)
    {
        if (data is not { cid: > 0 } || DataManager.chara.get(data.cid) is not { } chara)
            return null;
        var card = data.makeCardInfo();
        // The first flag stands for the character's own skill, which a card doesn't list.
        if (data.skillflag is { } flags)
            card.skillid = [.. flags.Select((_, slot) => flags.ElementAtOrDefault(slot + 1) ? chara.skillid.ElementAtOrDefault(slot + 1) : 0)];
        return new(card, order) { IsFixed = true, Supporter = data.MakeSupCardInfo() };
    }
}
