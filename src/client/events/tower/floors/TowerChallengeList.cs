/*
 * Builds the few floors around the player's own and slides the column up to a later one. After
 * Initialize, CreateQuests fills the cells and sets _firstFloor and _dispListIndex, whose sum is
 * the floor shown large. A slide moves the index at once and the grid over time; when the tween
 * ends, OnTweenFinish lights the cell that the index names.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The column of floors around the player's own, which is the large one.</summary>
public sealed class TowerChallengeList : Component
{
    const float SlideSeconds = 3;

    [Ui] Grid _challengeGrid;
    [Ui] PositionTween _tweenPos;

    readonly List<TowerChallenge> _challengeList = [];
    TowerMaster _towerMaster;
    daTower.TowerType _towerType;
    CardResourceManager _resourceManager;
    Action _callChallenge, _callSkip;
    int _firstFloor, _dispListIndex;

    public bool IsMoving => _tweenPos.Enabled;

    public void Initialize(TowerMaster towerMaster, daTower.TowerType towerType, CardResourceManager resourceManager, Action callChallenge, Action callSkip) =>
        (_towerMaster, _towerType, _resourceManager, _callChallenge, _callSkip) = (towerMaster, towerType, resourceManager, callChallenge, callSkip);

    /// <param name="newPlayerInfo">Where the column is about to slide to.</param>
    public void CreateQuests(TowerPlayerInfo prePlayerInfo, TowerPlayerInfo? newPlayerInfo)
    {
        var current = prePlayerInfo.GetFloor(_towerType);
        // Starts one floor below the player's, except on floor 0, which has none beneath it.
        var first = _firstFloor = Math.Max(current - 1, 0);
        // Beyond the summit the new floor is the lowest again.
        var last = Math.Min(Math.Max(current, newPlayerInfo?.GetFloor(_towerType) ?? 0) + 1, _towerMaster.GetFloorNum(_towerType) - 1);
        // Going from floor 5 to 6 in a tower of 20 gives floors 4 to 7, so four cells. In a tower
        // without floors last is -1, and Max keeps the count from going negative.
        _challengeList.Resize(Math.Max(last - first + 1, 0), TowerViews.Folder + "TowerChallenge", _challengeGrid.Object);
        foreach (var (index, cell) in _challengeList.Index())
        {
            var floorNo = first + index;
            cell.Object.Name = $"{floorNo:D2}_TowerChallenge";
            cell.Initialize(_resourceManager, _callChallenge, _callSkip);
            cell.SetFloor(_towerType, floorNo, DataManager.tower.GetFloorMaster(_towerMaster, _towerType, floorNo));
            cell.SetScale(large: floorNo == current);
            cell.SetDisableText(prePlayerInfo.IsFloorReleased(_towerType, floorNo) ? "" : $"{daTower.TowerName}\n第{floorNo + 1}樓層過關\n即開放。");
            // Must follow SetDisableText, on which IsPlayable depends; a locked floor stays
            // covered even if it is the player's own.
            cell.SetHighlight(floorNo == current && cell.IsPlayable);
        }
        _dispListIndex = current - first;
        _challengeGrid.Reposition();
        // Stops a slide that is still running, which would go on moving the grid away from the
        // position set next.
        _tweenPos.Enabled = false;
        // Raises the grid by one cell for each floor before the current one, so that the large
        // cell comes to the same place whether or not a floor lies below it.
        _challengeGrid.Object.LocalY = _challengeGrid.CellHeight * _dispListIndex;
    }

    public void UpdateStatus() => _challengeList.ForEach(cell => cell.UpdateStatus());

    public void UpdateQuestsButton(bool isOpen) => _challengeList.ForEach(cell =>
    {
        cell.SetChallengeButton(isOpen);
        cell.SetSkipButton(isOpen);
    });

    public void PlayTweenNextFloor() => PlayTweenSkipFloor(_firstFloor + _dispListIndex + 1, SlideSeconds);

    /// <summary>Only upwards, and only to a floor that the column holds.</summary>
    public void PlayTweenSkipFloor(int targetFloor, float actionTime)
    {
        // Steps from the floor now shown: with first floor 4 and index 1, target 7 is 2 steps away
        // and needs a fourth cell. A target outside the column leaves everything as it was, and no
        // slide starts.
        var floors = targetFloor - _firstFloor - _dispListIndex;
        if (floors < 1 || _dispListIndex + floors >= _challengeList.Count)
            return;
        _challengeList[_dispListIndex].SetHighlight(false);
        _challengeList[_dispListIndex].PlayTweenSmall();
        // The index moves before the slide does, so OnTweenFinish already finds the floor that was
        // reached.
        _challengeList[_dispListIndex += floors].PlayTweenLarge();
        var from = _challengeGrid.Object.LocalPosition;
        (_tweenPos.From, _tweenPos.To, _tweenPos.Duration) = (from, from + Vector3.UnitY * _challengeGrid.CellHeight * floors, actionTime);
        _tweenPos.Restart();
    }

    /// <summary>
    /// The new floor is lit only when the column has come to rest, and only if it is released.
    /// </summary>
    void OnTweenFinish() => _challengeList[_dispListIndex].SetHighlight(_challengeList[_dispListIndex].IsPlayable);
}
