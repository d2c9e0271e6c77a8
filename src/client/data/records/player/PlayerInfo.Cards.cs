/*
 * Finds, adds, replaces and removes the cards in the player's box, the card array. A box index
 * names one card, while a cid names a character of whom several cards may be there. Searches by
 * character go through Cards, which skips empty entries; adding and removing build a new array, so
 * a reference taken earlier goes stale. The debug methods add a card under the next index and then
 * place it in the formation or as hero.
 */
namespace Veylorn;

// The player's cards, by box index or by character.
public sealed partial class PlayerInfo
{
    /// <summary>
    /// Asks the ownedCard list, whereas HasCard asks what is in the box now.
    /// </summary>
    public bool IsOwnedCard(int cid) => cid >= 0 && ownedCard is not null && ownedCard.Contains(cid);
    public bool HasCard(int cid) => cid >= 0 && Cards.Any(c => c.ID == cid);
    public int NumCard(int cid) => Cards.Count(c => c.ID == cid);

    public CardInfo? GetCardInfoByIndex(long index)
    {
        // Only 0 is reported; -1, the empty slot, passes and simply finds no card.
        AssertCardIndex(index);
        foreach (var owned in card ?? [])
            if (owned?.idx == index)
                return owned;
        return null;
    }

    public int GetCardIDByIndex(long index) => GetCardInfoByIndex(index)?.ID ?? -1;

    public CardInfo? GetCardInfoByCid(int cid)
    {
        // The check only logs here; the search still runs and its result is returned.
        CheckCid(cid);
        return Cards.FirstOrDefault(c => c.ID == cid);
    }

    /// <summary>One card that shows the best the player has reached with the character.</summary>
    public CardInfo? GetCardInfoSummaryByCid(int cid)
    {
        // The copy keeps the changes below out of the box. Cards of level 30 with limit break 2
        // and level 50 with limit break 0 give a summary of level 50 with limit break 2.
        if (!CheckCid(cid) || Cards.LastOrDefault(c => c.ID == cid)?.DeepCopy() is not { } summary)
            return null;
        summary.lv = Math.Max(1, Cards.Where(c => c.ID == cid).Max(c => c.lv));
        summary.limit_break = GetNowLimitBreakCid(cid);
        return summary;
    }

    /// <summary>
    /// The appended 0 keeps Max from throwing when the player has no such card.
    /// </summary>
    public int GetNowLimitBreakCid(int cid) =>
        cid <= 0 ? 0 : Cards.Where(c => c.ID == cid).Select(c => c.limit_break).Append(0).Max();

    /// <summary>Whether the card stands first among the cards of its character.</summary>
    public bool isFirstCard(long index) =>
        Cards.FirstOrDefault(c => c.idx == index) is { } card && Cards.First(c => c.ID == card.ID) == card;

    public int AddCard(CardInfo info)
    {
        // The result is the new number of cards, not the index of the added one.
        card = [.. card ?? [], info];
        cardIdx++;
        return card.Length;
    }

    public bool SetCardInfo(CardInfo info)
    {
        var at = Array.FindIndex(card ?? [], c => c?.idx == info.idx);
        if (at < 0)
            return false;
        card![at] = info;
        return true;
    }

    public bool RemoveCard(long index)
    {
        AssertCardIndex(index);
        var removed = RemoveWhere(c => c.idx == index);
        // Anything but exactly one removed card is logged, yet the caller still gets true if at
        // least one went.
        if (removed != 1)
            DebugUtils.LogError("カード削除エラー：カード枚数論理エラー");
        return removed > 0;
    }

    public int RemoveCards(IReadOnlyCollection<long> indices)
    {
        foreach (var index in indices)
            AssertCardIndex(index);
        // The set drops duplicates, so indices 5 and 5 remove one card but count as two, and the
        // mismatch is logged.
        var gone = indices.ToHashSet();
        var removed = RemoveWhere(c => gone.Contains(c.idx));
        if (removed != indices.Count)
            DebugUtils.LogError("カード削除エラー：消したい枚数と消した枚数が一致しません");
        return removed;
    }

    public CardInfo? GetCardInfoDebug(int position) => card?.ElementAtOrDefault(position);

    public int AddCardDebug(int cid)
    {
        var num = AddNewCard(cid);
        // AddCard has just raised cardIdx, so it now equals the index that AddNewCard gave the
        // card.
        CheckFormationDebug(cid, cardIdx);
        return num;
    }

    public int AddHeroCardDebug(int cid)
    {
        var num = AddNewCard(cid);
        CheckHeroFormationDebug(cid, cardIdx);
        return num;
    }

    /// <summary>Gives the card the first free place of the current formation, unless its character stands there already.</summary>
    public void CheckFormationDebug(int cid, long index)
    {
        AssertCardIndex(index);
        if (mainForm.Concat(subForm).Any(member => member != -1 && GetCardIDByIndex(member) == cid))
            return;
        // Main slots are tried before sub slots, and the index is written straight into the
        // player's array. With no free slot nothing changes.
        foreach (var slots in new[] { mainForm, subForm })
        {
            var free = Array.IndexOf(slots, -1L);
            if (free < 0)
                continue;
            slots[free] = index;
            return;
        }
    }

    public void CheckHeroFormationDebug(int cid, long index)
    {
        AssertCardIndex(index);
        heroicSkill = cid;
    }

    /// <summary>Tells the developer of a card index that no card can have; the caller goes on.</summary>
    public static void AssertCardIndex(long index) =>
        DebugUtils.Assert(index != 0, $"無効なCardIndexが指定されました:{index}");

    IEnumerable<CardInfo> Cards => card?.Where(c => c is not null) ?? [];

    /// <summary>
    /// The index is read before AddCard raises the counter: with cardIdx 7 the card gets 8, and
    /// cardIdx is 8 afterwards.
    /// </summary>
    int AddNewCard(int cid) => AddCard(new CardInfo(cid, CardType.Chara) { idx = cardIdx + 1 });

    int RemoveWhere(Func<CardInfo, bool> isGone)
    {
        var before = card?.Length ?? 0;
        card = card?.Where(c => !isGone(c)).ToArray();
        return before - (card?.Length ?? 0);
    }

    static bool CheckCid(int cid)
    {
        if (cid < 1)
            DebugUtils.LogError($"無効なcidが指定されました:{cid}");
        return cid >= 1;
    }
}
