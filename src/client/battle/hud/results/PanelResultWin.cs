namespace Veylorn;

/// <summary>Presents a won battle step by step: the characters' growth, the helper, the player's gains and the treasure.</summary>
public sealed partial class PanelResultWin : TappedResult
{
    public enum ResultDispState
    {
        Init, WinLogo, ExpChara, LvUpChara, BelovedLvUp, ReqFriendPre, ReqFriend, ResultLogo, ExpUser, BonusUser, GoldUser, LvUpUser,
        OpenTreasure, GoldTreasure, OpenTreasureWithEvent, EventOnly, OpenTreasureWithMedalHunt, MedalHuntOnly, OpenTreasureWithNewRaid, Done, Max,
    }

    /// <summary>Bright enough that the party celebrates in a place.</summary>
    static readonly Color _bgColor = new(0.78f, 0.76f, 0.86f);

    daBattleEarning _battleEarnings;
    bool _isTimeUp, _bOpenTresure, _enableResultSeq, _isTower;
    float _counter;

    /// <summary>What a tap does in the present step.</summary>
    Action? _onTap;

    public ResultDispState State { get; private set; } = ResultDispState.Max;

    ItemDetail[] Treasure => _battleEarnings.treasure ?? [];

    /// <summary>The gold in boxes is counted up after they have opened, not on the board.</summary>
    long TreasureGold => Treasure.Where(static item => item is { type: TreasureKind.item, id: (int)ItemCode.GOLD }).Sum(static item => (long)item.val);

    bool HasExpBonus => _battleEarnings.is_newcomer_exp_up || _battleEarnings.is_comeback_exp_up;

    public void SetResult(daBattleEarning earning, bool timeUp, bool openTreasure)
    {
        (_battleEarnings, _isTimeUp, _bOpenTresure) = (earning, timeUp, openTreasure);
        var battle = DataManager.battle;
        _isTower = battle.lastMode == BattleMode.Tower;
        var gold = earning.nowMoney - earning.prevMoney - TreasureGold;
        if (battle.lastMode == BattleMode.Uzu)
            gold -= DataManager.Uzu.uzuResultInfo?.uzu_result?.GetRewardTotalNum(TreasureKind.item, (int)ItemCode.GOLD) ?? 0;
        _enableResultSeq = openTreasure && (gold > 0 || earning.exp > 0);
        if (battle.mopupTarget is { target_point_id: > 0 and var point } && ResultTargetItem.IconOf(point) is { } icon)
            AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/MopUp", icon, AssetBundleManager.ePriority.High, ignoreErr: true);
        StartRoutine(Present());
    }

    public bool IsJustOverRank(int rank) => _battleEarnings.prevLv < rank && rank <= _battleEarnings.nowLv;

    protected override void OnFingerTap() => _onTap?.Invoke();

    protected override void OnDestroy()
    {
        Hud.Stop(ExpSound);
        Hud.Stop(GoldSound);
    }

    IEnumerator Present()
    {
        TintField(Color.White, null);
        if (!_isTimeUp)
        {
            if (_battleEarnings.chara_exp > 0)
                yield return ShowCharaExp();
            yield return ShowWinLogo();
            // The windows that follow would cut the gauges and their words in half.
            PlayerManager.Get()?.ClearExperience();
            if (_battleEarnings.chara_exp > 0)
                yield return ShowCharaLevelUps();
            yield return ShowBelovedLevelUps();
        }
        yield return OfferFriendship();
        if (_enableResultSeq)
            yield return ShowBoard();
        yield return ShowTreasure();
        Enter(ResultDispState.Done);
        _bDone = true;
    }

    void Enter(ResultDispState state, Action? onTap = null) => (State, _onTap) = (state, onTap);

    void Hurry() => _counter = 0;

    /// <summary>A wait that <see cref="Hurry"/> ends.</summary>
    IEnumerator Linger(float seconds)
    {
        for (_counter = seconds; _counter > 0; _counter -= Time.Delta)
            yield return null;
    }

    /// <summary>What has just come to rest. The double click that has cut its movement short doesn't take it away, too.</summary>
    IEnumerator LetSee(float seconds)
    {
        var rested = new DoubleClick();
        rested.Begin();
        _onTap = () =>
        {
            if (!rested.IsSecond)
                Hurry();
        };
        return Linger(seconds);
    }

    static IEnumerator Await(ScreenPresentation presentation)
    {
        while (!presentation.IsDone())
            yield return null;
        presentation.Object.Destroy();
    }

    static void TintField(Color units, CharaBehavior? spared) =>
        GroundManager.Get()?.SetColorMode(eBgColorMode.Normal, spared, null, _bgColor, units, 0);
}
