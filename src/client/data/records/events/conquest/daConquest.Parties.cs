namespace Veylorn;

// The conquest has formations of its own, and no character can be at two bases at once.
public sealed partial class daConquest
{
    public readonly PartyForm[] forms = PartyForm.CreateSet();
    public int nowFormIdx;
    public ConquestPartyDeck? deck;

    /// <summary>The formation, or null. As long as the server has sent no first formation, it is empty.</summary>
    public PartyForm? GetPartyForm(int idx)
    {
        if ((uint)idx >= (uint)forms.Length)
            return null;
        if (idx == 0 && nowFormIdx == 0 && deck is not { HasFirstForm: true })
            forms[0].Clear();
        return forms[idx];
    }

    /// <summary>The cards of a formation that the player still owns.</summary>
    public long[]? GetParty(int idx) => GetPartyForm(idx)?.GetMembers().Select(member => member.Card.idx).ToArray();

    /// <summary>The same with the supporter of each card.</summary>
    public bool GetParty(int idx, out long[]? allParty, out long[]? supIdxs)
    {
        allParty = GetParty(idx);
        supIdxs = GetPartyForm(idx)?.GetMembers().Select(member => member.Supporter).ToArray();
        return allParty is not null;
    }

    public int[]? GetPartyCharaID(int idx) => GetPartyForm(idx)?.GetMembers().Select(member => member.Card.ID).ToArray();

    public int[]? GetSupportersCharaID(int idx) => GetPartyForm(idx) is not { } form ? null :
        [.. form.supMainForm.Concat(form.supSubForm).Where(card => card != -1)
            .Select(card => DataManager.user.player?.GetCardIDByIndex(card) ?? -1).Where(cid => cid >= 0)];

    /// <summary>Some character of the formation, or another form of it, is at a base with another formation.</summary>
    public bool isExpenditionPartyMember(int idx)
    {
        var own = Everyone(idx);
        return Enumerable.Range(0, forms.Length).Where(other => other != idx && isExpeditionParty(other))
            .SelectMany(Everyone).Any(away => own.Exists(cid => IsSameCharacter(cid, away)));

        List<int> Everyone(int party) => [.. GetPartyCharaID(party) ?? [], .. GetSupportersCharaID(party) ?? []];
    }

    public bool IsSameCharacter(int cid1, int cid2) => DataManager.chara.IsSameCharacter(cid1, cid2, check_src_id: true);
}
