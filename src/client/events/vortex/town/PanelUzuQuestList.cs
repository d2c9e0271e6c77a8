/*
 * Scrolls the stages of a vortex so that the selected one sits in place, by arrow, flick or a call
 * from the parent. Every animated move goes through MoveQuestByStageNo, which saves the new number
 * at once and starts the grid tween. TweenMoveFinish then tells the parent, whose answer comes
 * back through SetSelected and settles the colours, scales and arrows. Until then Step refuses
 * further moves.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The stages, with the selected one in the middle and higher ones above. Its parent hears "UpdateStageNo" and "SelectUzuQuest".</summary>
public sealed class PanelUzuQuestList : Component
{
    public const float MoveTime = 0.2f;

    const float FlickDistance = 10, BringInInterval = 0.2f;

    [Ui] Grid _grid;
    [Ui] PositionTween _gridTween;
    [Ui] SceneObject _arrowUp, _arrowDown;

    readonly Dictionary<int, UzuListItem> _items = [];
    SceneObject _parent;
    bool _enableFlick;
    Vector2 _flickStartPos;
    /// <summary>
    /// _lowest is the first stage of the given list, so that list must be in ascending order; it is
    /// 0 if the list is empty. _highest is the last selectable stage, which may lie below the last
    /// one listed.
    /// </summary>
    int _lowest, _highest;

    public bool IsTweenPlaying { get; private set; }
    public bool IsSomeEffectPlaying => _items.Values.Any(item => item.IsEffectPlaying);

    static daUzu Uzu => DataManager.Uzu;

    /// <summary>Selects a stage of the open vortex, also for the next visit.</summary>
    public static void Remember(int stageNo) => LocalSettings.Set(daUzu.GetPlayerPrefsSelectedStageWord(Uzu.NowUzuId), Uzu.SelectedStageNo = stageNo);

    /// <param name="userData">Says which stages are seen; <paramref name="newUserData"/> says which are cleared and can be selected.</param>
    public void Initialize(SceneObject parent, MapTextureManager? mapTexManager, UzuMasterData uzuMaster, UzuUserData userData, UzuUserData newUserData, List<UzuMasterStage> masterStageList)
    {
        _parent = parent;
        (_lowest, _highest) = (masterStageList.FirstOrDefault()?.stage ?? 0, Uzu.GetSelecteableStageNoMax(Uzu.NowUzuId, Uzu.NowUzuScheduleId, newUserData));
        foreach (var stage in masterStageList)
        {
            var item = _items[stage.stage] = Resources.Instantiate<UzuListItem>("2D/Prefab/Uzu/UzuListItem", _grid.Object)!;
            item.Object.Name = $"UzuListItem_{stage.stage:D3}(Clone)";
            item.Initialize(Object, mapTexManager, uzuMaster.boss_id, stage, newUserData);
            item.SetState(userData.cleared_lv < stage.cleared_lv ? UzuListItem.State.Hide : UzuListItem.State.Show);
        }
        _grid.Reposition();
    }

    public void SetSelected(int stageNo)
    {
        // Jumps straight to the place without a tween, which also corrects any remainder after a
        // move.
        _grid.Object.LocalY = PlaceOf(stageNo);
        foreach (var (number, item) in _items)
        {
            item.SetSelected(number == stageNo);
            item.SetScaleTween(number == stageNo);
        }
        ResetArrowEnable(stageNo);
    }

    /// <summary>
    /// The arrows are also the limits of movement, since Step goes only where the matching arrow is
    /// active.
    /// </summary>
    public void ResetArrowEnable(int stageNo) => (_arrowUp.Active, _arrowDown.Active) = (_items.Count > 1 && stageNo < _highest, _items.Count > 1 && stageNo > _lowest);

    public void SlideNextStage() => MoveQuestList(1, MoveTime);

    /// <summary>
    /// Any direction below 1 counts as one stage down, 0 included.
    /// </summary>
    public void MoveQuestList(int direction, float moveTime) => MoveQuestByStageNo(Uzu.SelectedStageNo + (direction < 1 ? -1 : 1), moveTime);

    public void MoveQuestByStageNo(int nextStageNo, float moveTime)
    {
        // Must precede Remember, which replaces SelectedStageNo and with it the item to shrink.
        // Numbers without an item are passed over.
        _items.GetValueOrDefault(Uzu.SelectedStageNo)?.PlayScaleTween(false);
        _items.GetValueOrDefault(nextStageNo)?.PlayScaleTween(true);
        Remember(nextStageNo);
        ResetArrowEnable(nextStageNo);
        // Starting from the present position avoids a jump, and only Y changes.
        var now = _grid.Object.LocalPosition;
        (_gridTween.From, _gridTween.To, _gridTween.Duration, IsTweenPlaying) = (now, now with { Y = PlaceOf(nextStageNo) }, moveTime, true);
        _gridTween.Restart();
    }

    public void BringInStages(List<int> newStageNoList)
    {
        // Stages follow each other by 0.2 seconds, so the third waits 0.4. Only the first makes a
        // sound.
        foreach (var (i, stageNo) in newStageNoList.Index())
            _items.GetValueOrDefault(stageNo)?.BringIn(effect: true, i * BringInInterval, se: i == 0);
    }

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    /// <summary>
    /// With cells 100 high, stage 1 is at 0 and stage 3 at 200.
    /// </summary>
    float PlaceOf(int stageNo) => _grid.CellHeight * (stageNo - 1);

    void OnTapArrow(SceneObject button) => Step(button.Name == "Scroll_Down" ? -1 : 1);

    /// <summary>
    /// A drag counts as a flick only if it began over a stage button or an arrow.
    /// </summary>
    void OnDragBegin(int finger, Vector2 position, Vector2 start) =>
        (_enableFlick, _flickStartPos) = (UiCamera.LastHit?.Name is "Null_Button" or "Scroll_Up" or "Scroll_Down", position);

    void OnDragMove(int finger, Vector2 position, Vector2 delta)
    {
        var way = position.Y - _flickStartPos.Y;
        // One drag moves one stage at most. A refused step leaves the flick armed, so the same
        // drag can still succeed once the tween ends.
        if (_enableFlick && Math.Abs(way) > FlickDistance && Step(way < 0 ? 1 : -1))
            _enableFlick = false;
    }

    bool Step(int direction)
    {
        if (IsTweenPlaying || !(direction > 0 ? _arrowUp : _arrowDown).Active)
            return false;
        Sfx.Play("SE_TOUCH");
        MoveQuestList(direction, MoveTime);
        return true;
    }

    void TweenMoveFinish()
    {
        // Cleared before the message, so whoever handles it already sees the list at rest.
        IsTweenPlaying = false;
        _parent.Send("UpdateStageNo", required: true);
    }

    void SelectUzuQuest() => _parent.Send(nameof(SelectUzuQuest), required: true);
}
