/*
 * Marks cards as base, resource or for sale, and counts, lists or removes them by that mark.
 * ChangeTypeCompose sets the mark on a record, the queries search MemberList afresh on each call,
 * and RemoveComposedCards drops the records once their cards are spent.
 */
namespace Veylorn;

// The marks of the screens that feed, forge or sell cards. They lie on the records of the active party.
public sealed partial class PartyManager
{
    public void ChangeTypeCompose(CardInfo? target, ComposeType typeTo)
    {
        DebugUtils.Assert(target is not null, "PartyManager.ChangeTypeCompose: target == null");
        // A null target is looked up as -1; when no record is found, nothing is marked.
        GetMainMemberDataFromIndex(target?.idx ?? -1)?._composeType = typeTo;
    }

    /// <summary>Forgets the cards that were used up.</summary>
    public void RemoveComposedCards(ComposeType type)
    {
        // Has to be read before the removal, after which the marked records are gone. The
        // formation is rewritten and flagged for sending only if one of them stood in a slot.
        var hadMember = Marked(type).Exists(member => member.IsMember);
        MemberList.RemoveAll(member => member._composeType == type);
        if (hadMember)
            ResetPartyMember(PartyIndex);
    }

    public bool IsComposeResource(long cardIdx) => GetMainMemberDataFromIndex(cardIdx)?._composeType == ComposeType.Resource;
    public bool IsSellingCard(long cardIdx) => GetMainMemberDataFromIndex(cardIdx)?._composeType == ComposeType.Sell;
    public int GetComposeResourceNum() => Marked(ComposeType.Resource).Count;
    public int GetSellingCardNum() => Marked(ComposeType.Sell).Count;
    public MemberData[]? GetSellingCards() => OrNull(Marked(ComposeType.Sell))?.ToArray();

    public MemberData[]? GetComposeResources()
    {
        var resources = Marked(ComposeType.Resource);
        // Marked returns a new list, so sorting it leaves the order of MemberList alone.
        SortResources(resources);
        return OrNull(resources)?.ToArray();
    }

    public void ResetComposeState() => MemberList.ForEach(member => member._composeType = ComposeType.None);
    public void ResetComposeStateWithoutBase() => ResetResourceList();

    public void ResetResourceList()
    {
        // Clears the Sell marks as well as the Resource ones; only Base stays.
        foreach (var member in MemberList.Where(member => member._composeType != ComposeType.Base))
            member._composeType = ComposeType.None;
    }

    List<MemberData> Marked(ComposeType type) => MemberList.FindAll(member => member._composeType == type);
}
