/*
 * Shows what was found, after the board. ShowTreasure picks one state, which decides whether
 * OpenBoxes lays out the boxes itself or OpenGrid hands them to a TreasureBoxGrid, and then counts
 * the boxes' gold onto the player's total. With nothing to show it returns before touching the
 * screen, and Present goes on to Done. OpenGrid reads State, so Enter has to come before it.
 */
namespace Veylorn;

// The boxes, alone or under what an event has counted.
public sealed partial class PanelResultWin
{
    const int FewBoxes = 3, BoxesInRow = 4, BoxRowWidth = 920, BoxRowY = 70, UpperRowY = 196, LowerRowY = -80;
    const float TwoRowScale = 0.62f;

    [Ui] SceneObject _treasureBoard, _treasureGoldPlate, _nullMopUp, _nullMopUpNoTreasure;
    [Ui] Label _treasureGoldLabel;

    static TargetInfo.TargetTreasure? Targets => BattleManager.Get()?._targetTreasure;

    IEnumerator ShowTreasure()
    {
        var opens = _bOpenTresure && Treasure.Length > 0;
        var medals = DataManager.medalHunt.GetBattleResult();
        var hasBells = (int)DataManager.gameinfo.GetNewRaidPeriod(BattleManager.BattleStartTime) is 1 or 2 && DataManager.newRaid.IsBattleNewRaidBell();
        // A story's quest has nothing to count, and an empty page would only wait for a tap.
        var isEvent = DataManager.quest.lastPlayedQuest?.type == QuestType.Event && (opens || Targets?.haveRare() == true || Targets?.haveNormal() == true);
        // The first match wins: bells before an event, an event before medals, medals before plain
        // boxes. An event with medals is thus shown as an event.
        var state = hasBells ? ResultDispState.OpenTreasureWithNewRaid
            : isEvent ? opens ? ResultDispState.OpenTreasureWithEvent : ResultDispState.EventOnly
            : medals?.got_cnt >= 1 ? opens ? ResultDispState.OpenTreasureWithMedalHunt : ResultDispState.MedalHuntOnly
            : opens ? ResultDispState.OpenTreasure : ResultDispState.Done;
        if (state == ResultDispState.Done)
            yield break;
        PlayerManager.Get()?.ClearExperience();
        HideBoard();
        // ShowBoard may have been passed over, so the stage can't be taken to be on already.
        _stage.Active = true;
        Enter(state);
        // A tower's plain boxes open without this board, and the step then ends without counting
        // gold.
        _treasureBoard.Active = !_isTower || state != ResultDispState.OpenTreasure;
        // Where the board's count ends: with 1,900 now and 300 from boxes, this one runs from
        // 1,600 to 1,900.
        var before = _battleEarnings.nowMoney - TreasureGold;
        ShowGold(_treasureGoldLabel, before);
        yield return state == ResultDispState.OpenTreasure ? OpenBoxes() : OpenGrid(medals);
        if (!_treasureBoard.Active)
            yield break;
        Enter(ResultDispState.GoldTreasure);
        yield return CountGold(before, _battleEarnings.nowMoney, gold => ShowGold(_treasureGoldLabel, gold));
    }

    IEnumerator OpenBoxes()
    {
        var count = Treasure.Length;
        var (scale, spacing) = count <= FewBoxes ? (1, 280) : count <= BoxesInRow ? (0.8f, 250) : (TwoRowScale, 210);
        // In one row the names of many finds would be too small to read.
        var upper = count <= BoxesInRow ? count : (count + 1) / 2;
        // Boxes and gaps shrink together when the fuller row is too wide: ten boxes make rows of
        // five, 5 x 210 is 1,050, and 920 / 1,050 gives about 0.88.
        var squeeze = Math.Min(1, (float)BoxRowWidth / (spacing * upper));
        var boxes = TreasureBoxGrid.CreateBoxes(Treasure, Object, scale * squeeze, breakNames: true);
        for (var i = 0; i < count; i++)
        {
            var (place, inRow, y) = i < upper ? (i, upper, upper == count ? BoxRowY : UpperRowY) : (i - upper, count - upper, LowerRowY);
            // Centres the row on 0: the first of four at a spacing of 210 stands at -315, the last
            // at 315.
            boxes[i].Object.LocalPosition = new(spacing * squeeze * (place - (inRow - 1) / 2f), y, 0);
        }
        _onTap = () => Array.ForEach(boxes, static box => box.SkipAnimation());
        yield return Wait.For(() => Array.TrueForAll(boxes, static box => box.IsAnimationEnd()));
        yield return Linger(1);
        Array.ForEach(boxes, static box => box.Object.Destroy());
    }

    IEnumerator OpenGrid(MedalHuntBattleResult? medals)
    {
        var grid = Templates.Create<TreasureBoxGrid>("Battle/TreasureBoxGrid", Treasure.Length > 0 ? _nullMopUp : _nullMopUpNoTreasure)!;
        var isEvent = State is ResultDispState.OpenTreasureWithEvent or ResultDispState.EventOnly;
        if (isEvent)
            grid.InitializeEvent(_battleEarnings, Targets, waitTouch: true);
        else if (State == ResultDispState.OpenTreasureWithNewRaid)
            grid.InitializeNewRaid(_battleEarnings, DataManager.newRaid.GetBattleNewRaidBell(), waitTouch: true);
        else
            grid.InitializeMedalHunt(_battleEarnings, medals, waitTouch: false, animEndHide: false);
        _onTap = grid.Skip;
        // The request for a touch stands where the gold does.
        _treasureGoldPlate.Active = State is ResultDispState.OpenTreasureWithMedalHunt or ResultDispState.MedalHuntOnly;
        // On a slow line the medals would be gone again before their picture had come.
        while (!grid.IsMedalHuntFinishLoadBundle())
            yield return null;
        for (; !grid.IsFinished(); grid.ExecOpen())
            yield return null;
        _treasureGoldPlate.Active = true;
        // An event's grid is left as it is here; the other kinds rest a moment and are then
        // hidden.
        if (isEvent)
            yield break;
        // Linger alone keeps grid.Skip as the tap's action, while LetSee replaces it so that a tap
        // can end the rest.
        yield return State == ResultDispState.MedalHuntOnly ? Linger(1) : LetSee(1);
        grid.DispObjectHide();
    }
}
