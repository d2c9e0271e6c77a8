/*
 * Shows one lottery as an icon and hands its data back when tapped. Create stores the data and
 * callback, then SetInfo picks the look: a fixed sprite and caption for kinds in the table,
 * otherwise a texture named by the entry. The glow held by the base class doubles as the selected
 * state, which OnTapIcon consults.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>The icon of one lottery, with the day on which it ends.</summary>
public sealed class LotteryEventItem : LotteryIcon
{
    public enum IconType { Legend, Event, Arcana, Challenge, Ring, Raid, RaidEx, Campaign, Story, Jewel, ComeBack, Free, AdReward }

    /// <summary>The kinds that are not here bring a picture of their own.</summary>
    static readonly Dictionary<IconType, (string Sprite, string Name)> Sprites = new()
    {
        [IconType.Arcana] = ("Lot_Icon04_01", "聖靈幣"),
        [IconType.Challenge] = ("Lot_Icon04_02", "挑戰"),
        [IconType.Ring] = ("Lot_Icon05_01", "戒指"),
        [IconType.Raid] = ("Lot_Icon06_01", "魔神"),
        [IconType.RaidEx] = ("Lot_Icon06_02", "魔神EX"),
        [IconType.Campaign] = ("Lot_Icon07_01", "活動券"),
        [IconType.Jewel] = ("Lot_Icon08_01", "寶石"),
        [IconType.AdReward] = ("Lot_Icon11_01", "廣告"),
        [IconType.ComeBack] = ("Lot_Icon09_01", "回歸"),
    };

    [Ui] Picture _iconTextureL, _iconTextureS;
    [Ui] Label _endTimeLabel;
    [Ui] SceneObject _nullBadge;

    LotteryEventData _eventData;
    Action<LotteryEventData> _tapCallback;

    /// <summary>
    /// Without an entry the comparison is null != false, which is true, so such a lottery counts as
    /// open.
    /// </summary>
    protected override bool IsOpen => _eventData._data?.isOpen() != false;

    public static LotteryEventItem Create(SceneObject parent, string name, LotteryEventData lottery, Action<LotteryEventData> tapCallback)
    {
        var icon = Resources.Instantiate<LotteryEventItem>("2D/Prefab/Lottery/LotteryEventItem", parent)!;
        (icon.Object.Name, icon._eventData, icon._tapCallback) = (name, lottery, tapCallback);
        icon.SetInfo(lottery._type, lottery._data);
        return icon;
    }

    void SetInfo(IconType type, EventData? entry)
    {
        // The lookup result is stored as the sprite's active state, which then chooses the branch
        // below. Legend, Event, Story and Free are not in the table and load a texture; Free uses
        // the small picture, the others the large one.
        _iconSprite.Object.Active = Sprites.TryGetValue(type, out var look);
        if (_iconSprite.Object.Active)
            (_iconSprite.SpriteName, _caption.Text) = look;
        else
            (type == IconType.Free ? _iconTextureS : _iconTextureL).LoadTextureFromBundle("Lottery", entry?.icon ?? "", Object);
        _nullBadge.Active = type == IconType.AdReward && DataManager.adreward.Gacha.IsShowBadge(DataManager.getServerTime());
        // The or binds inside the pattern, so the label is blank for a missing entry, for Ring and
        // for Jewel.
        _endTimeLabel.Text = entry is null || type is IconType.Ring or IconType.Jewel ? ""
            : DataManager.getDateTime(entry.end).ToString("MM月dd日為止", CultureInfo.InvariantCulture);
    }

    /// <param name="gachaId">0 for any lottery of the kind.</param>
    public bool IsSameEvent(IconType? type, int gachaId) => type == _eventData._type && (gachaId < 1 || _eventData._data is null || _eventData._data.gacha_id == gachaId);

    public void OnTapIcon()
    {
        // Tapping the lottery already on show does nothing, so its page is not chosen again.
        if (!IsSelected)
            _tapCallback(_eventData);
    }

    public void PressedScale() => _buttonIcon.Object.Grow(new(1.2f), 0.2f, 0, Curve.Linear);
}
