namespace Veylorn;

// The conquest has formations of its own, and no character can be at two bases at once.
public sealed partial class daConquest
{
    public readonly PartyForm[] forms = PartyForm.CreateSet();
    public int nowFormIdx;
    public ConquestPartyDeck? deck;

    public PartyForm? GetPartyForm(int idx)
    {
        if ((uint)idx >= (uint)forms.Length)
            return null;
        if (idx == 0 && nowFormIdx == 0 && deck is not { HasFirstForm: true })
            forms[0].Clear();
        return forms[idx];
    }

    /// <summary>The cards of a formation, main slots first, without empty slots and cards that are gone.</summary>
    public long[]? GetParty(int idx) => GetPartyForm(idx) is { } form ? [.. Members(form).Select(member => member.Card)] : null;

    /// <summary>The same with the supporter of each card.</summary>
    public bool GetParty(int idx, out long[]? allParty, out long[]? supIdxs)
    {
        (allParty, supIdxs) = (null, null);
        if (GetPartyForm(idx) is not { } form)
            return false;
        var members = Members(form).ToArray();
        allParty = Array.ConvertAll(members, member => member.Card);
        supIdxs = Array.ConvertAll(members, member => member.Supporter);
        return true;
    }

    public int[]? GetPartyCharaID(int idx) =>
        GetPartyForm(idx) is { } form ? [.. CharaIds([.. form.mainForm, .. form.subForm])] : null;

    public int[]? GetSupportersCharaID(int idx) =>
        GetPartyForm(idx) is { } form ? [.. CharaIds([.. form.supMainForm, .. form.supSubForm])] : null;

    /// <summary>Some character of the formation, or another form of it, is at a base with another formation.</summary>
    public bool isExpenditionPartyMember(int idx)
    {
        var own = Everyone(idx);
        return Enumerable.Range(0, forms.Length).Where(other => other != idx && isExpeditionParty(other))
            .SelectMany(Everyone).Any(away => own.Exists(cid => IsSameCharacter(cid, away)));

        List<int> Everyone(int party) => [.. GetPartyCharaID(party) ?? [], .. GetSupportersCharaID(party) ?? []];
    }

    public bool IsSameCharacter(int cid1, int cid2) => DataManager.chara.IsSameCharacter(cid1, cid2, check_src_id: true);

    static IEnumerable<(long Card, long Supporter)> Members(PartyForm form) =>
        form.mainForm.Zip(form.supMainForm).Concat(form.subForm.Zip(form.supSubForm)).Where(member => CharaId(member.First) >= 0);

    static IEnumerable<int> CharaIds(long[] cards) => cards.Select(CharaId).Where(cid => cid >= 0);

    static int CharaId(long card)
    {
        DebugUtils.Assert(card != 0, $"無効なCardIndexが指定されました:{card}");
        return card == -1 ? -1 : DataManager.user.player?.GetCardIDByIndex(card) ?? -1;
    }
}
