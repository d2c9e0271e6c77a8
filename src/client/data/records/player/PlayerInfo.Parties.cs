namespace Veylorn;

// Formations, story progress, group expansion.
public sealed partial class PlayerInfo
{
    public PartyForm GetCurrentForm => forms[nowFormIdx];
    public int PartyFormMax => PartyManager._maxPartySetNum;

    public void UpdatePartyInfo(long[] main, long[] sub, long[] supMain, long[] supSub, int hero)
    {
        mainForm = main;
        subForm = sub;
        supportersMain = supMain;
        supportersSub = supSub;
        heroicSkill = hero;
    }

    /// <summary>
    /// The formation, or null. As long as the server has sent no first formation, the current party stands in for it.
    /// </summary>
    public PartyForm? GetPartyForm(int partyIdx)
    {
        if ((uint)partyIdx >= (uint)forms.Length)
            return null;
        var form = forms[partyIdx];
        if (partyIdx == 0 && nowFormIdx == 0 && deck is not { HasFirstForm: true })
            form.SetSlots(mainForm, subForm, supportersMain, supportersSub, heroicSkill);
        return form;
    }

    /// <summary>The cards of a formation that the player still owns.</summary>
    public long[]? GetParty(int partyIdx) => GetPartyForm(partyIdx)?.GetMembers().Select(m => m.Card.idx).ToArray();

    public int[]? GetPartyCharaID(int partyIdx) => GetPartyForm(partyIdx)?.GetMembers().Select(m => m.Card.ID).ToArray();

    /// <summary>The same cards with their supporters, followed by the hero's card (-1 for none), who has no supporter.</summary>
    public bool GetParty(int partyIdx, out long[]? allParty, out long[]? supIdxs)
    {
        (allParty, supIdxs) = (null, null);
        if (GetPartyForm(partyIdx) is not { } form)
            return false;
        (allParty, supIdxs) = form.GetMembersAndHero();
        return true;
    }

    public void CheckCardProgress(object? data) => _cardProgress = Json.ToRecords<CardProgress>(data);
    public void UpdateSpDramaList(object? data) => drama_list = Json.ToConvertArrayInt32(data);

    public bool IsFinishedDrama(int dramaId) => drama_list is not null && drama_list.Contains(dramaId);
    public int GetTotalOwnedCard() => _cardProgress?.Length ?? 0;
    public CardProgress? GetCardProgress(int cid) => _cardProgress?.FirstOrDefault(p => p?.cid == cid);

    public int[] GetGroupExpansionLvs(int srcCid) => FindGroupExpansion(srcCid)?.lv ?? new int[6];
    public int GetGroupExpansionLvAllMaxNum() => charaGroupExpansionLvs?.Count(lv => lv.IsLvMax) ?? 0;
    public bool IsGroupExpansionLvMax(int srcCid) => srcCid > 0 && FindGroupExpansion(srcCid) is { IsLvMax: true };
    public bool IsGroupExpansionAnyUsed() => charaGroupExpansionLvs?.Any(e => e.lv?.Any(lv => lv > 0) ?? false) ?? false;

    GroupExpansionCharaLv? FindGroupExpansion(int srcCid) => charaGroupExpansionLvs?.FirstOrDefault(e => e.src_cid == srcCid);
}
