namespace Veylorn;

/// <summary>The taverns of one world, in a balloon below its icon.</summary>
public sealed class PanelLotteryBoxMenu : Component
{
    const int Margin = 40;

    /// <summary>Where the host of the taverns stands.</summary>
    const int RightEdge = 288;

    [Ui] SceneObject _nullWindow;
    [Ui] Tween _tweener;
    [Ui] Grid _gridCommonMenuItem;
    [Ui] Widget _widget;

    public int lotteryMenuWorldID { get; private set; }

    /// <param name="iconX">Where its arrow points.</param>
    public void BringIn(int worldId, float iconX, Action<BarIconItem> select)
    {
        lotteryMenuWorldID = worldId;
        var bars = (worldId == daMap.V3_WORLDID ? ThirdBars() : LotteryBarItem.BarsOf(worldId)).ToList();
        while (worldId == daMap.V4_WORLDID && bars.Count < _gridCommonMenuItem.PerLine)
            bars.Add(BarIconItem.Placeholder);
        foreach (var (index, place) in bars.OrderBy(static place => place.gacha).Index())
            BarIconItem.Create(_gridCommonMenuItem.Object, place, select).Object.Name = $"{index:D3}_BarIconItem";
        _gridCommonMenuItem.Reposition();
        _widget.SetSize(_gridCommonMenuItem.GetWidth() + Margin, _gridCommonMenuItem.GetHeight() + Margin);
        Object.LocalX = iconX;
        _nullWindow.LocalX = Math.Min(0, RightEdge - iconX - _widget.Width / 2f);
        _tweener.Restart();
    }

    /// <summary>They may stand in any world, and open with the story.</summary>
    static IEnumerable<daPlaceInfo> ThirdBars() => (DataManager.map.getAreas() ?? []).SelectMany(static area => area.places)
        .Where(static place => place.gacha > 0 && DataManager.gacha.find(place.gacha) is not null);

    public void Dismiss() => _tweener.PlayReverse();

    public void OnFinished()
    {
        if (_tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
