/*
 * Keeps one PanelLotteryWorld for each world and makes them act as a group, with one tab in front
 * and one cursor. Init opens the picker, builds the panels if there are none yet and then selects
 * the current world and tavern. A tapped icon first moves the cursor and is then sent on to the
 * listener.
 */
namespace Veylorn;

/// <summary>A picker of taverns with one tab for each world.</summary>
public sealed class PanelSelectBar : Component
{
    [Ui] SceneObject _nullItems, _nullSelPanel;

    readonly List<PanelLotteryWorld> _panelLotteryWorldList = [];

    /// <param name="goSeqLottery">Hears "OnClickBar" with the chosen tavern.</param>
    public void Init(SceneObject goSeqLottery, int worldID, int curAreaID, int curPlaceID)
    {
        Open();
        // Later calls reuse the panels, which stay bound to the listener they were built with. If
        // the worlds were missing, the list is still empty and the next call tries again.
        if (_panelLotteryWorldList.Count == 0)
            Build(goSeqLottery);
        Refresh(worldID, curAreaID, curPlaceID);
    }

    void Build(SceneObject listener)
    {
        if (DataManager.map.getWorlds() is not { } worlds)
        {
            DebugUtils.LogError("daWorldInfo array is null");
            return;
        }
        foreach (var (index, world) in worlds.Index())
        {
            var panel = Resources.Instantiate<PanelLotteryWorld>("2D/Prefab/Lottery/Panel_LotteryWorld", _nullSelPanel)!;
            panel.Object.Name = $"Panel_LotteryWorld{index}";
            panel.Init(index, world, SelectWorldTab, SelectBar);
            _panelLotteryWorldList.Add(panel);
        }
        ActivatePanel(0);

        void SelectBar(BarIconItem bar)
        {
            ActivateBarCursor(bar.Place.areaId, bar.Place.placeId);
            listener.Send("OnClickBar", bar);
        }
    }

    public void Refresh(int worldID, int curAreaID, int curPlaceID)
    {
        ActivateBarCursor(curAreaID, curPlaceID);
        // World ids count from 1 and the list from 0. An id outside the list leaves the front tab
        // as it is.
        ActivatePanel(worldID - 1);
    }

    public void Open() => _nullItems.Active = true;
    public void Close() => _nullItems.Active = false;
    /// <summary>
    /// Matches no tavern as long as none has the ids -1 and -1, so the pages hide their cursors.
    /// </summary>
    public void DisableBarCursor() => ActivateBarCursor(-1, -1);

    void ActivateBarCursor(int areaId, int placeId) => _panelLotteryWorldList.ForEach(panel => panel.ActivateBarCursor(areaId, placeId));

    void SelectWorldTab(PanelLotteryWorld front) => _panelLotteryWorldList.ForEach(panel => panel.ActivatePanel(panel == front));

    void ActivatePanel(int index)
    {
        if (_panelLotteryWorldList.ElementAtOrDefault(index) is { } front)
            SelectWorldTab(front);
    }
}
