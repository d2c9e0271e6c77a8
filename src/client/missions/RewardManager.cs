namespace Veylorn;

/// <summary>Collects the cards and materials that the player has just got, in batches that the reward scene shows one by one.</summary>
public static partial class RewardManager
{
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
    [Unbuilt("the materials among the player's items")]
    public static void AddArcanaItem(List<(int Code, long Change)> changes) => Log.Unbuilt();

    /// <summary>Weapons for evolution and how many more of them there are.</summary>
    [Unbuilt("the materials among the player's items")]
    public static void AddWeaponEvolve(List<(int Code, int Change)> changes) => Log.Unbuilt();

    [Unbuilt("the list of seen cards")]
    public static void LoadAlreadyCardList() => Log.Unbuilt();

    /// <summary>Remembers which materials the player has seen, so that only new ones are announced.</summary>
    [Unbuilt("the list of seen cards")]
    public static void SaveAlreadyCardList(List<ArcanaItem> list) => Log.Unbuilt();
}
