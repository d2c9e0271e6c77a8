/*
 * Shows one resident's icon and name, or nothing for an empty place, and reports touches to its
 * owner by index. Initialize comes before SetCharaId, which needs the card resources to show an
 * icon.
 */
namespace Veylorn;

/// <summary>One place for a resident of a custom room.</summary>
public sealed class RoomSelectCharaItem : Component
{
    [Ui] CachedPicture _textureChara;
    [Ui] Label _labelName;

    Panel_RoomSelectChara? _owner;
    CardResourceManager _cardResourceManager;
    int _charaid, _index;

    public void Initialize(Panel_RoomSelectChara owner, CardResourceManager cards, int index) => (_owner, _cardResourceManager, _index) = (owner, cards, index);

    /// <summary>0 while it is empty.</summary>
    public int GetCharaId() => _charaid;

    public void SetCharaId(int id)
    {
        // Negative ids are stored as 0, so GetCharaId has a single value for an empty place.
        _charaid = Math.Max(id, 0);
        _labelName.Text = id > 0 ? DataManager.chara.get(id)?.name ?? "" : "";
        _textureChara.Object.Active = id > 0;
        if (id > 0)
            _textureChara.ShowIcon(_cardResourceManager, id);
    }

    void OnTouch() => _owner?.OnTouchSelectChara(_index);
}
