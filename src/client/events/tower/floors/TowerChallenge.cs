/*
 * Draws one floor of the column and passes taps on to two callbacks. Initialize must come before
 * SetFloor, which needs the resource manager for the icons and makes one reward cell for each
 * battle. UpdateStatus can later renew the marks alone, from the progress that DataManager holds
 * at that moment. The lock text, the highlight and the scale are set by the column.
 */
using static Veylorn.daTower;

namespace Veylorn;

/// <summary>A floor in the column: its rewards, and the ways into and past it.</summary>
public sealed class TowerChallenge : Component
{
    const float WideItem = 115, MiddleItem = 72, NarrowItem = 60;

    [Ui] Label _floorLabel, _notReleaseText;
    [Ui] Grid _rewardGrid;
    [Ui] SceneObject _openChallengeButton, _closeChallengeButton, _floorRewardGet, _questFilter, _notReleaseTextObj, _buttons;
    [Ui] Button _skipButton;
    [Ui] CommonItemIconExtend _floorRewardIcon;
    [Ui] Tween _tweenScale;

    readonly List<TowerChallengeRewardItem> _rewardItemList = [];
    CardResourceManager _resourceManager;
    Action _callChallenge, _callSkip;
    TowerType _towerType;
    int _floorNo;

    /// <summary>
    /// Read from the notice's visibility, so it holds good only after SetDisableText has run.
    /// </summary>
    public bool IsPlayable => !_notReleaseTextObj.Active;

    static TowerPlayerInfo Progress => DataManager.tower.player ?? new();

    public void Initialize(CardResourceManager resourceManager, Action callChallenge, Action callSkip) =>
        (_resourceManager, _callChallenge, _callSkip) = (resourceManager, callChallenge, callSkip);

    public void SetFloor(TowerType towerType, int floorNo, TowerFloorMaster? floor)
    {
        (_towerType, _floorNo, _floorLabel.Text) = (towerType, floorNo, TowerFloorMaster.GetName(floorNo));
        // A floor below the playable ones keeps its place in the column, but shows nothing.
        _tweenScale.Object.Active = floor is not null;
        _floorRewardIcon.Show(floor?.floor_reward, _resourceManager);
        // A floor's reward counts as received once the player stands above it: on floor 5, floors
        // 0 to 4 are marked and 5 is not. Clearing the whole tower marks them all.
        _floorRewardGet.Active = floorNo < Progress.GetFloor(towerType) || Progress.IsCleared(towerType);
        _floorRewardIcon.SetCleared(_floorRewardGet.Active);
        SetStageRewards(floor?.quest_list ?? []);
        (_skipButton.Object.Active, _skipButton.IsEnabled) = (towerType == TowerType.Normal, floorNo < Progress.skip_floor);
        // Comes after the reward cells are made, because it recolours only the widgets that exist
        // when it runs.
        this.SetTypeColors(towerType);
    }

    void SetStageRewards(TowerFloorQuestSetting[] quests)
    {
        _rewardItemList.Resize(quests.Length, TowerViews.Folder + "TowerChallengeRewardItem", _rewardGrid.Object);
        // Three battles get 115 each, four or five get 72, six or more get 60. The width is set
        // first because each item is sized by it.
        _rewardGrid.CellWidth = quests.Length switch { < 4 => WideItem, < 6 => MiddleItem, _ => NarrowItem };
        foreach (var (item, quest) in _rewardItemList.Zip(quests))
            item.Initialize(_resourceManager, quest, (int)_rewardGrid.CellWidth);
        _rewardGrid.Reposition();
        UpdateStatus();
    }

    /// <summary>
    /// Pairs of floor and battle compare by floor first. With the player on floor 5 and an arrival
    /// battle of 2, all of floor 4 and battles 0 and 1 of floor 5 are cleared, but (5, 2) is not.
    /// </summary>
    public void UpdateStatus()
    {
        var own = Progress.GetFloor(_towerType);
        foreach (var (questNo, item) in _rewardItemList.Index())
            item.SetMarks(isNext: (_floorNo, questNo) == (own, Progress.GetQuest(_towerType)),
                isCleared: Progress.IsCleared(_towerType) || (_floorNo, questNo).CompareTo((own, Progress.GetArrivalQuest(_towerType))) < 0);
    }

    public void SetChallengeButton(bool isOpen) => (_openChallengeButton.Active, _closeChallengeButton.Active) = (isOpen, !isOpen);

    /// <summary>
    /// Changes the look alone; whether the button can be pressed is settled in SetFloor by
    /// skip_floor.
    /// </summary>
    public void SetSkipButton(bool isOpen)
    {
        _skipButton.NormalSprite = isOpen ? "Com_Button01_Normal02" : "Com_Button01_Normal01";
        _skipButton.UpdateColor();
    }

    /// <summary>The cover also keeps fingers from the buttons, which act on the player's own floor.</summary>
    public void SetHighlight(bool highlight) => _questFilter.Active = !highlight;

    /// <summary>
    /// An empty text means that the floor is released: the notice goes and the buttons appear. The
    /// two are never shown together.
    /// </summary>
    public void SetDisableText(string text) => (_notReleaseText.Text, _notReleaseTextObj.Active, _buttons.Active) = (text, text != "", text == "");
    public void SetScale(bool large) => _tweenScale.Rest(atEnd: large);
    public void PlayTweenLarge() => _tweenScale.PlayForward();
    public void PlayTweenSmall() => _tweenScale.PlayReverse();

    void OnTapChallenge() => Choose(_callChallenge);
    void OnTapSkip() => Choose(_callSkip);

    static void Choose(Action action)
    {
        Sfx.Play("SE_FIX");
        action();
    }
}
