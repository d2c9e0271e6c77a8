/*
 * Runs the window of one floor, from its opening to the player's choice. After Initialize, one
 * BringIn shows the present progress and goes straight to Select; the other shows a battle's
 * result and starts PassOn, which moves _status along and waits for StartQuestClearEffect and
 * StartQuestNextEffect. Callers follow it through the IsFinish questions. Both ways fill the
 * window in Show. Starting and retiring are sent to the owner as messages, while scrolling and the
 * back button work only in Select.
 */
using static Veylorn.daTower;
using static Veylorn.TowerQuestItem;

namespace Veylorn;

/// <summary>The window of one floor: its battles in a row, its rule and its reward. After a win it passes the light on to the next battle.</summary>
public sealed class TowerFloor : DialogBase
{
    /// <summary>
    /// PassOn runs through these in order, but leaves out WaitEffectStart to WaitClearEffect when
    /// no won battle is to be shown.
    /// </summary>
    public enum Status { None, BringIn, WaitEffectStart, PlayClearEffect, WaitClearEffect, WaitRewardFinish, PlayAfterNext, WaitAfterNextEnd, Select }

    /// <summary>
    /// Seconds, and units per second: ArrowSpeed is multiplied by the frame's time.
    /// </summary>
    const float NextAppearWaitTime = 0.2f, ArrowSpeed = 900;

    [Ui] Label _floorLabel;
    [Ui] Button _retireButton, _backButton, _startButton;
    [Ui] SceneObject _startButtonUseTicket, _startButtonContinued, _floorRewardGet, _scrollArrowLeft, _scrollArrowRight;
    [Ui] CommonItemIconExtend _floorRewardIcon;
    [Ui] Grid _itemGrid;
    [Ui] ScrollView _itemScrollView;
    [Ui] TowerFloorRule _floorRule;

    readonly List<TowerQuestItem> _questItemList = [];
    CardResourceManager _resourceManager;
    MapTextureManager? _mapTexManager;
    TowerMaster _towerMaster;
    TowerType _towerType;
    Status _status;
    int _floorNo, _scrollDirection;
    float _scrollMaxX;
    /// <summary>
    /// Requests from outside. One that is made before PassOn reaches its wait is remembered, so the
    /// wait ends at once.
    /// </summary>
    bool _isPlayClearEffect, _isPlayNextEffect;

    static daTower Store => DataManager.tower;

    public bool IsDispFloor() => _dialogRoot.Active;
    public bool IsFinishTowerFloorEffect() => _status == Status.Select;
    /// <summary>
    /// True only while PassOn waits for StartQuestNextEffect; after that call it turns false again.
    /// </summary>
    public bool IsFinishTowerQuestClearEffect() => _status == Status.WaitRewardFinish;
    public void StartQuestClearEffect() => _isPlayClearEffect = true;
    public void StartQuestNextEffect() => _isPlayNextEffect = true;

    /// <param name="owner">Hears "SelectChallengeStart" and "SelectChallengeRetire".</param>
    public void Initialize(SceneObject owner, CardResourceManager resourceManager, MapTextureManager? mapTexManager, TowerMaster towerMaster, TowerType towerType)
    {
        (_owner, _resourceManager, _mapTexManager, _towerMaster, _towerType) = (owner, resourceManager, mapTexManager, towerMaster, towerType);
        this.SetTypeColors(towerType);
    }

    /// <param name="skip">It stands there at once.</param>
    public void BringIn(TowerPlayerInfo playerInfo, bool skip)
    {
        Show(playerInfo, playerInfo, skip, isWon: false);
        // A battle number beyond the row finds no item, and nothing is marked as next.
        _questItemList.ElementAtOrDefault(playerInfo.GetQuest(_towerType))?.SetDispNext(true);
        _status = Status.Select;
    }

    /// <param name="next">The battle's reward has been shown in another scene; only the step to the next is left.</param>
    public void BringIn(TowerResultInfo resultInfo, bool allClear, bool next)
    {
        // Both records must be set before this call, as nothing here handles null.
        var (before, after) = (resultInfo.PreResultTowerUser!, resultInfo.NewResultTowerUser!);
        Show(before, after, skip: true, isWon: next || allClear);
        // If battle 2 was won and the player now stands at 3, item 2 plays its clear effect and
        // item 3 lights up. When next is true the first is null and only the second step runs; a
        // cleared floor has no next battle in this row.
        StartRoutine(PassOn(next ? null : _questItemList.ElementAtOrDefault(before.GetQuest(_towerType)),
            resultInfo.IsFloorClear() ? null : _questItemList.ElementAtOrDefault(after.GetQuest(_towerType))));
    }

    public void CloseFloor()
    {
        Store.NowTowerDispMode = TowerDispMode.Top;
        SetAllButtonEnable(false);
        // The window is kept, so that BringIn can show it again.
        Dismiss(destroy: false);
    }

    void SetAllButtonEnable(bool enable) => _startButton.IsEnabled = _backButton.IsEnabled = _retireButton.IsEnabled = enable;

    /// <param name="isWon">The battle at which <paramref name="before"/> stands is shown as cleared already.</param>
    void Show(TowerPlayerInfo before, TowerPlayerInfo after, bool skip, bool isWon)
    {
        (Store.NowTowerDispMode, _status, _floorNo) = (TowerDispMode.Floor, Status.BringIn, before.GetFloor(_towerType));
        // The overload without arguments is the base class's and opens the dialog itself.
        BringIn();
        if (skip)
            _dialogTweener.Finish();
        // A floor missing from the table is replaced by an empty record, so the steps below need
        // no null check for it.
        var floor = Store.GetFloorMaster(_towerMaster, _towerType, _floorNo) ?? new();
        _floorLabel.Text = TowerFloorMaster.GetName(_floorNo);
        _floorRule.SetRules(_towerMaster.GetFloorSetting(_towerType, _floorNo)?.rules);
        if (floor.floor_reward is null)
            DebugUtils.LogError("階層報酬データがありません！");
        _floorRewardIcon.Show(floor.floor_reward, _resourceManager);
        _floorRewardGet.Active = before.IsCleared(_towerType);
        _floorRewardIcon.SetCleared(_floorRewardGet.Active);
        SetQuestInfo(floor, before, after, isWon);
        // Exactly one of the two faces shows: the continued one for a battle left under way in the
        // normal tower, the ticket one otherwise.
        _startButtonContinued.Active = _towerType == TowerType.Normal && Store.player?.GetStatus(_towerType) == TowerPlayerInfo.PlayStatus.Continued;
        _startButtonUseTicket.Active = !_startButtonContinued.Active;
        // Giving up is offered only when the first battle of the floor is behind the player.
        _retireButton.Object.Active = after.GetQuest(_towerType) > 0;
        SetAllButtonEnable(true);
        // Half of what overhangs the view: eight cells of 100 in a view of 500 give 150, so the
        // row moves between -150 and 150. A row that fits gives 0 and stays put.
        _scrollMaxX = Math.Max(0, (_itemGrid.CellWidth * _questItemList.Count - _itemScrollView.Panel.ClipSize.X) / 2);
        // With those numbers battle 0 asks for 150, battle 1 for 50 and battle 4 for -250, which
        // ScrollTo limits to -150.
        ScrollTo(_scrollMaxX - _itemGrid.CellWidth * before.GetQuest(_towerType));
    }

    void SetQuestInfo(TowerFloorMaster floor, TowerPlayerInfo before, TowerPlayerInfo after, bool isWon)
    {
        _questItemList.Resize(floor.GetFloorQuestNum(), TowerViews.Folder + "TowerQuestItem", _itemGrid.Object);
        var (current, won) = (before.GetQuest(_towerType), isWon ? 1 : 0);
        foreach (var (questNo, item) in _questItemList.Index())
        {
            item.Initialize(_resourceManager, _mapTexManager, floor.GetFloorQuestSetting(questNo)!, _towerType);
            // With the player at battle 2, items 0 and 1 are cleared, 2 is plain and the rest are
            // future. If that battle counts as won, 2 is cleared too and none is plain until
            // PassOn lights the next.
            item.SetDispStatus(questNo < current + won ? FilterMode.Cleared : questNo == current ? FilterMode.None : FilterMode.Future);
            // Rewards go by the furthest battle reached, not the present one: back at battle 1
            // after arriving at 4, items 0 to 3 still count as received.
            item.SetDispGet(before.IsCleared(_towerType) || questNo < Math.Max(before.GetArrivalQuest(_towerType), current + won));
            SetQuestItemWave(item, after, questNo);
        }
        _itemGrid.Reposition();
    }

    /// <summary>
    /// Waves follow the record. With a record at floor 5, battle 2, wave 1, battle 1 shows full,
    /// battle 2 shows 1 and battle 3 shows 0. Floors below the player's own show full in any case.
    /// </summary>
    void SetQuestItemWave(TowerQuestItem item, TowerPlayerInfo playerInfo, int questNo)
    {
        var toRecord = (_floorNo, questNo).CompareTo((playerInfo.GetRecordFloor(_towerType), playerInfo.GetRecordQuest(_towerType)));
        if (toRecord < 0 || _floorNo < playerInfo.GetFloor(_towerType))
            item.SetQuestWaveMax();
        else
            item.SetQuestWave(toRecord == 0 ? playerInfo.GetRecordWave(_towerType) : 0);
    }

    /// <summary>
    /// Either item may be null, which leaves out its effect; the wait for StartQuestNextEffect
    /// takes place all the same.
    /// </summary>
    IEnumerator PassOn(TowerQuestItem? won, TowerQuestItem? next)
    {
        if (won is not null)
        {
            yield return Until(Status.WaitEffectStart, () => _isPlayClearEffect);
            _status = Status.PlayClearEffect;
            won.PlayClearEffect();
            yield return Until(Status.WaitClearEffect, () => !won.IsPlayingEffect());
        }
        yield return Until(Status.WaitRewardFinish, () => _isPlayNextEffect);
        _status = Status.PlayAfterNext;
        yield return Wait.Seconds(NextAppearWaitTime);
        if (next is not null)
        {
            next.PlayNextEffect();
            yield return Until(Status.WaitAfterNextEnd, () => !next.IsPlayingEffect());
            // The future look is taken off only after the effect has ended.
            next.SetDispStatus(FilterMode.None);
        }
        _status = Status.Select;

        // Sets the status before the routine pauses, so those who poll see the new step during the
        // whole wait.
        Wait Until(Status status, Func<bool> isOver)
        {
            _status = status;
            return Wait.For(isOver);
        }
    }

    /// <summary>
    /// MoveRelative takes a distance, so the present position is subtracted from the limited
    /// target.
    /// </summary>
    void ScrollTo(float x) => _itemScrollView.MoveRelative(new(Math.Clamp(x, -_scrollMaxX, _scrollMaxX) - _itemScrollView.Object.LocalX, 0, 0));

    protected override void OnFrame()
    {
        if (!IsDispFloor() || _isPlayingTween || _status != Status.Select)
            return;
        if (_scrollDirection != 0)
            ScrollTo(_itemScrollView.Object.LocalX + _scrollDirection * ArrowSpeed * Time.Delta);
        // The margin of 1 in the tests below lets a row that has all but reached its end count as
        // being there, and its arrow disappears.
        var x = _itemScrollView.Object.LocalX;
        (_scrollArrowLeft.Active, _scrollArrowRight.Active) = (_scrollMaxX > 0 && x < _scrollMaxX - 1, _scrollMaxX > 0 && x > 1 - _scrollMaxX);
        // Ends the movement at the end of the row, where the arrow for that direction is hidden,
        // even if no release has been reported.
        if (!(_scrollDirection > 0 ? _scrollArrowLeft : _scrollArrowRight).Active)
            _scrollDirection = 0;
        // The poll that names this window comes last, so it is not made while the panel is busy or
        // a dialog is open. An owner without a PanelTower leaves the back button unanswered here.
        if (SequenceManager.PollBackButton() && _owner?.Get<PanelTower>() is { } panel && panel.IsStateWait() && !panel.IsOpenSomeDialog()
            && SequenceManager.PollBackButton(this))
            OnTapBack();
    }

    /// <summary>
    /// A positive direction moves the row to the right, which brings the earlier battles into view.
    /// </summary>
    void OnPressScrollArrowLeft() => _scrollDirection = 1;
    void OnPressScrollArrowRight() => _scrollDirection = -1;
    void OnReleaseScrollArrow() => _scrollDirection = 0;

    void OnTapStart()
    {
        Sfx.Play("SE_FIX");
        var floor = Store.GetFloorMaster(_towerMaster, _towerType, Store.NowFloorNo) ?? new();
        var name = floor.GetFloorQuestSetting(Store.NextQuestNo)?.title ?? "";
        // Written before the message is sent, so that the owner finds the chosen battle in the
        // store when it hears of it. Floor and battle come from the store's present state, not
        // from the window's _floorNo.
        Store._selectedInfo = new(Store.NowTowerId, floor.floor_id, Store.NowFloorNo, Store.NextQuestNo, name, _home: -1, _towerType);
        _owner?.Send("SelectChallengeStart");
    }

    void OnTapRetire()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send("SelectChallengeRetire");
    }

    void OnTapBack()
    {
        Sfx.Play("SE_CANCEL");
        CloseFloor();
    }
}
