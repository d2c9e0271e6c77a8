namespace Veylorn;

/// <summary>Collects the cards and materials that the player has just got, in batches that the reward scene shows one by one.</summary>
public static partial class RewardManager
{
    /// <summary>Each piece is an entry of its own, so a damaged count could fill the memory. What the player holds is not limited by this.</summary>
    const int MostShownOfAnItem = 9999;

    /// <summary>While set, new cards are parked in the client's state instead: a battle or a treasure shows them later.</summary>
    public static bool _isInvalid;

    /// <summary>The batch that is being filled, and the one that is being shown.</summary>
    public static List<ArcanaInfo>? _lastGetCardList, _currentGetCardList;

    static readonly Queue<List<ArcanaInfo>> _getCardListQueue = [];

    public static bool IsCardListEmpty() => _getCardListQueue.Count == 0;
    public static int GetCardListNum() => _lastGetCardList?.Count ?? 0;

    /// <summary>The next batch to show.</summary>
    public static List<ArcanaInfo>? TakeCardList() => _currentGetCardList = _getCardListQueue.TryDequeue(out var batch) ? batch : null;

    public static void CreateNewCardList()
    {
        if (!_isInvalid)
            _getCardListQueue.Enqueue(_lastGetCardList = []);
    }

    public static void ClearNewCardList()
    {
        _lastGetCardList?.Clear();
        _getCardListQueue.Clear();
    }

    public static void AddCardList(ArcanaInfo info)
    {
        if (!_isInvalid)
            _lastGetCardList?.Add(info);
        else if (info.cardInfo is { } card)
            DataManager.clientData.AddRewardCardInfo(card);
    }

    /// <summary>Material items and how many more of them there are.</summary>
    public static void AddArcanaItem(List<(int Code, long Change)> changes) => AddOwned(changes, static (owned, id) => owned.GetArcanaItem(id));

    /// <summary>Weapons for evolution and how many more of them there are.</summary>
    public static void AddWeaponEvolve(List<(int Code, int Change)> changes) =>
        AddOwned(changes.Select(static change => (change.Code, (long)change.Change)), static (owned, id) => owned.GetWeaponEvolve(id));

    /// <summary>Keeps of the batch being filled only what is like one of these.</summary>
    public static void RefineList(List<ArcanaInfo> info) => _lastGetCardList?.RemoveAll(entry => !info.Exists(wanted => wanted.ID == entry.ID));

    /// <summary>The entries of the batch being filled that are like these, each card of the box once.</summary>
    public static List<ArcanaInfo>? GetListWithIndex(List<ArcanaInfo>? arcanaInfoList) => _lastGetCardList is not { } batch ? null
        : arcanaInfoList?.SelectMany(wanted => batch.Where(entry => entry.ID == wanted.ID)).DistinctBy(static entry => entry.Idx).ToList();

    static void AddOwned(IEnumerable<(int Code, long Change)> changes, Func<ArcanaItemAccessor, int, ArcanaItem?> find)
    {
        var owned = new ArcanaItemAccessor();
        owned.CreateAllItemList();
        foreach (var (id, count) in changes)
        {
            if (count < 1 || find(owned, id) is not { } item)
                continue;
            if (IsCardListEmpty())
                CreateNewCardList();
            for (var i = 0; i < Math.Min(count, MostShownOfAnItem); i++)
                AddCardList(new ArcanaInfo(item));
        }
    }
}
