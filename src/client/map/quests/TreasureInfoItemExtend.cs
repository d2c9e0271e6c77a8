/*
 * Puts a count, a filter and an info button around a TreasureInfoItem. Initialize must run before
 * SetItem, which hands on the stored resources and remembers the box for a later tap on the
 * button.
 */
namespace Veylorn;

/// <summary>A treasure with its count. For a box of chance its owner hears "OnTapRandomDropInfoButton".</summary>
public sealed class TreasureInfoItemExtend : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/TreasureInfoItemExtend";

    [Ui] Sprite _filter;
    [Ui] Label _numLabel;
    [Ui] SceneObject _info;
    [Ui] TreasureInfoItem _infoItem;

    SceneObject? _owner;
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;
    int _boxID;
    bool _isBoxTreasure;

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager, Texture? dummyIcon) => (_owner, _resourceManager, _dummyIcon) = (owner, resourceManager, dummyIcon);
    public void PlayEffect() => _infoItem.PlayEffect();
    public void ShowCount(bool show) => _numLabel.Object.Active = show;
    /// <summary>
    /// Dims the item with the filter and a grey count; unlike SetClear, it leaves the icon and the
    /// question mark alone.
    /// </summary>
    public void SetCleared(bool cleared) => (_filter.Object.Active, _numLabel.Color) = (cleared, cleared ? new(0.5f, 0.5f, 0.5f) : Color.White);

    public void SetItem(ItemDetail? itemDetail, bool opened)
    {
        // Without an item everything stays as it was.
        if (itemDetail is null)
            return;
        _infoItem.Initialize(Object, itemDetail, opened, _resourceManager, _dummyIcon);
        // The button's visibility and the check in OnTapInfoButton share one condition: an opened
        // random box.
        _info.Active = _isBoxTreasure = opened && itemDetail.IsRandomBox();
        (_boxID, _numLabel.Text, _numLabel.Object.Active) = (itemDetail.id, itemDetail.GetNumTextForIcon(), opened);
    }

    public void SetClear(bool clear)
    {
        _infoItem.SetClear(clear);
        ShowCount(clear);
    }

    void OnTapInfoButton()
    {
        // The id is looked up only on the tap; if no box is found, nothing is sent.
        if (_isBoxTreasure && DataManager.randomDropBox.GetRandomDropBox(_boxID) is { } box)
            _owner?.Send("OnTapRandomDropInfoButton", box, required: true);
    }
}
