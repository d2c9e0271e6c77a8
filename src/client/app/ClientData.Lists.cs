/*
 * Keeps the received presents, own helpers, reward cards and new heroes; lookups that find nothing
 * return a default, -1 or false instead of throwing.
 */
namespace Veylorn;

public sealed partial class ClientData
{
    /// <summary>Keeps what the last receive answer brought; no answer keeps the old list.</summary>
    public void SaveReceivedPresentList(PresentInfo[]? presents)
    {
        // A copy, so sorting and clearing leave the caller's array alone; an empty answer does
        // empty the list.
        if (presents is not null)
            _receivedPresentList = [.. presents];
    }

    /// <summary>Oldest first.</summary>
    public List<PresentInfo>? GetReceivedPresentList()
    {
        // Sorts in place and hands out the stored list itself, which a later clear empties too.
        _receivedPresentList?.Sort(PresentInfo.CompareIndexOrder);
        return _receivedPresentList;
    }

    public void ClearReceivedPresentList() => _receivedPresentList?.Clear();

    public HelperDuo? GetOwnHelperDuo(int type = (int)OwnHelperData.OwnHelpType.Normal) => ownHelperList.ElementAtOrDefault(type);

    public bool IsAnyOwnHelper(long cardIdx)
    {
        // An index of zero or less never matches, whatever a duo holds.
        foreach (var duo in ownHelperList)
            if (cardIdx > 0 && (duo.BaseIdx == cardIdx || duo.KizunaIdx == cardIdx))
                return true;
        return false;
    }

    public void ClearRewardCardData() => rewardCardInfoList.Clear();
    public void AddRewardCardInfo(CardInfo card) => rewardCardInfoList.Add(card);
    public CardInfo? GetRewardCardInfo(int charaId) => rewardCardInfoList.Find(card => card.ID == charaId);
    public int GetRewardCardDataIndex(int charaId) => rewardCardInfoList.FindIndex(card => card.ID == charaId);

    public void RemoveRewardCardInfo(int charaId)
    {
        // No match gives -1, which RemoveAt would reject.
        if (GetRewardCardDataIndex(charaId) is >= 0 and var index)
            rewardCardInfoList.RemoveAt(index);
    }

    public void AddHeroList(QuestDigest digest)
    {
        // One digest per hero; the first stays.
        if (!newHeroList.Exists(known => known.hero == digest.hero))
            newHeroList.Add(digest);
    }
}
