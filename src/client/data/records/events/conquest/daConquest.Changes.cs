namespace Veylorn;

// What the screens compare to find out what an answer has changed. The "pre" values are taken just before
// the answer is written.
public sealed partial class daConquest
{
    int _preExpeditionCnt, _preEnemyNum, _preSettledTime, _preReachedExpeditionCnt;
    int _preBattleBaseId = -1;
    (int Id, int Point, int Treasure) _rewardPoint;
    ItemDetail _rewardItem = NoReward();
    bool _isRare;

    /// <summary>A new expedition step is to be announced.</summary>
    public bool newExpedition;

    /// <summary>The last answers of <see cref="isRareEffect"/> and <see cref="isSettleEffect"/>.</summary>
    public bool rareEffectFlag, settleEffectFlag;

    public void setPreExpeditionCnt() => _preExpeditionCnt = data?.expedition_cnt ?? _preExpeditionCnt;
    public void setPreEnemyNum() => _preEnemyNum = active ? Bases.Length : _preEnemyNum;
    public void setPreSettledTime() => _preSettledTime = data?.rare_expedition is { escape_at: > 0 } rare ? rare.escape_at : _preSettledTime;
    public void setPreReachedExpeditionCnt() => _preReachedExpeditionCnt = data?.reached_expedition_cnt ?? 0;
    public int getPreeReachedExpeditionCnt() => _preReachedExpeditionCnt;

    /// <summary>The last battle did not raise the count that the player had reached.</summary>
    public bool isAlreadyCleared() => data is not null && _preReachedExpeditionCnt == data.reached_expedition_cnt;

    /// <summary>Bases were added within the same step: a rare enemy has appeared.</summary>
    public bool isRareEffect() => rareEffectFlag =
        _preEnemyNum != 0 && _preExpeditionCnt == data?.expedition_cnt && _preEnemyNum < Bases.Length;

    /// <summary>A new time for the rare enemy has begun to run.</summary>
    public bool isSettleEffect() => settleEffectFlag =
        data?.rare_expedition is { escape_at: not 0 } rare && _preSettledTime < rare.escape_at && Now < rare.escape_at;

    public bool isExpedition() => newExpedition = _rewardPoint.Point > 0;
    public void setExpedition(bool flag) => newExpedition = flag;

    public void setRewardPoint(int id, int point, int treasure) => _rewardPoint = (id, point, treasure);
    public int getRewardPointId() => _rewardPoint.Id;
    public int getRewardPoint() => _rewardPoint.Point;
    public int getTreasureTyupe() => _rewardPoint.Treasure;

    public void setRewardItem(int id, long val, TreasureKind type, TreasureType box) =>
        _rewardItem = new() { id = id, val = val, type = type, treasure = box };

    public void resetRewardItem() => _rewardItem = NoReward();
    public int getRewardItemId() => _rewardItem.id;
    public long getRewardItemNum() => _rewardItem.val;
    public TreasureKind getRewardItemType() => _rewardItem.type;
    public TreasureType getRewardBoxType() => _rewardItem.treasure;

    public void setPreBattleBaseId(int id) => _preBattleBaseId = id;
    public int getPreBattleBaseId() => _preBattleBaseId;

    public void setRareInfo(bool flag) => _isRare = flag;
    public void resetRareInfo() => _isRare = false;
    public bool isRareInfo() => _isRare;

    static ItemDetail NoReward() => new() { type = TreasureKind.item, treasure = TreasureType.Normal };
}
