/*
 * Builds a cell of the tavern list from a place and reports a tap on it through the callback given
 * to Create. An empty cell for Placeholder only keeps its space.
 */
namespace Veylorn;

/// <summary>One tavern to choose.</summary>
public sealed class BarIconItem : Component
{
    /// <summary>Keeps a cell empty, and sorts after every tavern.</summary>
    public static readonly daPlaceInfo Placeholder = new() { areaId = -1, placeId = -1, gacha = int.MaxValue };

    [Ui] Button _btnIcon;
    [Ui] Label _txtName;
    [Ui] HomeIconHandler _homeIconHandler;

    Action<BarIconItem> _select;

    public daPlaceInfo Place { get; private set; }
    public bool IsGachaOpen { get; private set; }

    public static BarIconItem Create(SceneObject parent, daPlaceInfo place, Action<BarIconItem> select)
    {
        var cell = Resources.Instantiate<BarIconItem>("2D/Prefab/Lottery/BarIconItem", parent)!;
        (cell.Place, cell._select) = (place, select);
        // Returns before the name, the icon and the opening are looked up, so IsGachaOpen stays
        // false for an empty cell.
        if (place == Placeholder)
        {
            cell._btnIcon.Object.Active = false;
            return cell;
        }
        // A closed tavern keeps its cell and icon, but its button is disabled and its name
        // replaced by question marks.
        cell._btnIcon.IsEnabled = cell.IsGachaOpen = DataManager.gacha.isOpen(place);
        cell._txtName.Text = cell.IsGachaOpen ? place.name : "？？？";
        cell._homeIconHandler.SetGachaIcon(place.gacha);
        return cell;
    }

    public void OnClickBar() => _select(this);
}
