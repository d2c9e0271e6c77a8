/*
 * Builds one world's tab and the grid of tavern icons behind it, then lets the owner switch the
 * page and move its cursor. Init has to run first, because it fills the list that
 * ActivateBarCursor searches. A tap decides nothing here: the tab hands this panel to selectTab,
 * and the icons are created with selectBar.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One world's tab and page in the picker of taverns.</summary>
public sealed class PanelLotteryWorld : Component
{
    const int Columns = 4, TabPitch = 80, TabIndent = 30;

    static readonly Vector2 Cell = new(120, -128);

    [Ui] SceneObject _nullItems, _nullIcons, _cursor;
    [Ui] Sprite _spriteBase;
    [Ui] Button _btnTab;
    [Ui] List<Label> _worldName = [];
    [Ui] Picture _bannerTex;

    List<BarIconItem> _iconBarList = [];

    public void Init(int idx, daWorldInfo worldInfo, Action<PanelLotteryWorld> selectTab, Action<BarIconItem> selectBar)
    {
        _bannerTex.LoadTextureFromBundle("HomeSelect", $"Home_BannerPic_{worldInfo.id:D2}", Object);
        (_spriteBase.SpriteName, _btnTab.NormalSprite) = ($"main_gui_Box_{idx + 1:D2}", $"main_gui_tag_{idx + 1:D2}");
        _iconBarList = [.. LotteryBarItem.BarsOf(worldInfo.id).OrderBy(static place => place.gacha).Select(place => BarIconItem.Create(_nullIcons, place, selectBar))];
        // Fills rows of four from the left: icon 5 gets column 5 % 4 = 1 and row 5 / 4 = 1, so it
        // sits at (120, -128).
        foreach (var (i, cell) in _iconBarList.Index())
            (cell.Object.Name, cell.Object.LocalPosition) = ($"btnBarIcon_{i}", new(Cell * new Vector2(i % Columns, i / Columns), 0));
        // A world without an open tavern keeps its tab in the column, but disabled and with its
        // name masked.
        _btnTab.IsEnabled = _iconBarList.Exists(static cell => cell.IsGachaOpen);
        _worldName.ForEach(label => label.Text = _btnTab.IsEnabled ? worldInfo.name : "？？？");
        _btnTab.Object.LocalY = idx * -TabPitch;
        _btnTab.Clicks.Add(() => selectTab(this));
    }

    public void ActivatePanel(bool active) => (_nullItems.Active, _btnTab.Object.LocalX) = (active, active ? 0 : TabIndent);

    public void ActivateBarCursor(int areaId, int placeId)
    {
        // The owner sends the same ids to each world's panel, so a panel without that tavern must
        // hide its cursor.
        var cell = _iconBarList.Find(cell => (cell.Place.areaId, cell.Place.placeId) == (areaId, placeId));
        (_cursor.Active, _cursor.LocalPosition) = (cell is not null, cell?.Object.LocalPosition ?? default);
    }
}
