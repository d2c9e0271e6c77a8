/*
 * Shows a battle's boxes and beneath them at most one event result: target rows, medals or bells.
 * An Initialize method fills the event part and ends in Begin, which creates and scales the boxes.
 * The owner then calls ExecOpen in each frame; it waits for the box animations and sets _bDone at
 * once or after a tap, as _waitTouch says. OnFingerTap only notes the tap, so the finish itself
 * comes with the next ExecOpen.
 */
namespace Veylorn;

/// <summary>A battle's boxes together with what an event has counted: target points, medals or bells.</summary>
public sealed class TreasureBoxGrid : TappedResult
{
    const float BoxDelay = 0.15f, RaisedY = 180, RowWidth = 920;

    [Ui] Grid _gridNormal;
    [Ui] SceneObject _nullTargetPoint1_1, _nullTargetPoint1_2, _nullTargetPoint2_1;

    /// <summary>For two rows, and for one.</summary>
    [Ui] SceneObject[] _targetPointBase;
    [Ui] ResultMedalHuntDialog _resultMedalHunt;

    ItemTreasureBox[] _treasureBox = [];
    SceneObject? _curTargetPointBase;
    /// <summary>
    /// Seconds for which taps are still ignored once the boxes have opened; it doesn't run before
    /// that.
    /// </summary>
    float _counter = 1;
    bool _isAnimationEnd, _isSelected, _waitTouch = true, _animEndHide = true;

    public bool IsFinished() => _bDone;
    public bool IsMedalHuntFinishLoadBundle() => _resultMedalHunt.IsFinishLoadBundle();

    public static ItemTreasureBox[] CreateBoxes(ItemDetail[] treasure, SceneObject parent, float scale, bool breakNames) => [.. treasure.Select((item, i) =>
    {
        var box = Templates.Create<ItemTreasureBox>("Common/Panel_TreasureBox", parent)!;
        box.Object.LocalScale = new(scale);
        box.Initialize(item, breakNames);
        // The boxes open one after another: the third, at index 2, starts after 0.3 seconds.
        box.StartAnimation(i * BoxDelay);
        return box;
    })];

    public void InitializeEvent(daBattleEarning? earning, TargetInfo.TargetTreasure? targets, bool waitTouch)
    {
        var (rare, normal) = (targets?.haveRare() == true, targets?.haveNormal() == true);
        if (rare)
            AddRow(0, normal ? _nullTargetPoint1_1 : _nullTargetPoint2_1, targets!.rare!, isRare: true);
        if (normal)
            AddRow(rare ? 1 : 0, rare ? _nullTargetPoint1_2 : _nullTargetPoint2_1, targets!.normal!, isRare: false);
        // Without either kind there is no event part, and Begin then leaves the grid at its own
        // height.
        Begin(earning, rare || normal ? _targetPointBase[rare && normal ? 0 : 1] : null, waitTouch);

        void AddRow(int index, SceneObject slot, TargetInfo.TargetTreasureData beaten, bool isRare)
        {
            var row = Templates.Create<ResultTargetItem>("Battle/Result_TargetPoint", slot)!;
            row.Object.Name = $"Result_TargetPoint_{index}";
            row.Initialize(targets!.point_id, beaten.cnt, beaten.val, isRare);
        }
    }

    public void InitializeMedalHunt(daBattleEarning? earning, MedalHuntBattleResult? medals, bool waitTouch, bool animEndHide)
    {
        _animEndHide = animEndHide;
        _resultMedalHunt.InitDispData(medals);
        Begin(earning, _resultMedalHunt.Object, waitTouch);
    }

    public void InitializeNewRaid(daBattleEarning? earning, int bellNum, bool waitTouch)
    {
        var raid = DataManager.gameinfo.new_raid;
        if (raid is not null)
            _resultMedalHunt.InitDispDataNewraid(raid.bellName, bellNum, raid.bellUnit);
        Begin(earning, raid is null ? null : _resultMedalHunt.Object, waitTouch);
    }

    void Begin(daBattleEarning? earning, SceneObject? eventResult, bool waitTouch)
    {
        (_curTargetPointBase, _waitTouch) = (eventResult, waitTouch);
        var treasure = earning?.treasure ?? [];
        _treasureBox = CreateBoxes(treasure, _gridNormal.Object, treasure.Length < 4 ? 0.9f : 0.8f, breakNames: false);
        _gridNormal.Reposition();
        // This only shrinks: a grid 1150 wide gets 920 / 1150 = 0.8, one 600 wide keeps 1. The
        // inner Max holds the divisor at 1 or more, so an empty grid does no harm.
        _gridNormal.Object.LocalScale = new(Math.Min(1, RowWidth / Math.Max(1, _gridNormal.GetWidth())));
        if (eventResult)
            (_gridNormal.Object.LocalY, eventResult.Active) = (RaisedY, true);
    }

    /// <summary>The owner calls it in each frame until it is finished.</summary>
    public void ExecOpen()
    {
        // Once true it stays true. An empty array passes the test too, so a battle without boxes
        // isn't held up here.
        _isAnimationEnd = _isAnimationEnd || Array.TrueForAll(_treasureBox, static box => box.IsAnimationEnd());
        if (_bDone || !_isAnimationEnd)
            return;
        _counter -= Time.Delta;
        _bDone = !_waitTouch || _isSelected;
        // On the finishing frame this passes false, which takes the prompt away again.
        SequenceManager.ShowTouchPlease(!_bDone && _counter < 0);
        if (_bDone && _animEndHide)
            DispObjectHide();
    }

    public void Skip()
    {
        foreach (var box in _treasureBox)
            box.SkipAnimation();
        _resultMedalHunt.Skip();
    }

    public void DispObjectHide()
    {
        foreach (var box in _treasureBox)
            box.Object.Destroy();
        // Emptied so that a later Skip finds no destroyed boxes.
        _treasureBox = [];
        _curTargetPointBase?.Active = false;
    }

    protected override void OnFingerTap()
    {
        // The tap counts once, and only after the boxes have opened and _counter has run down.
        if (_isSelected || !_isAnimationEnd || _counter > 0)
            return;
        Sfx.Play("SE_TOUCH");
        _isSelected = true;
    }
}
