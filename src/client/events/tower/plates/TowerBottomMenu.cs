/*
 * Fills the foot of the tower screen and forwards its taps to the owner. Initialize sets what
 * stays fixed, while UpdateDisp rereads the player's counts, so it has to be called again after
 * they change.
 */
namespace Veylorn;

/// <summary>The foot of the tower's screen: tickets, keys, stones and presents. Its buttons are passed on to the owner.</summary>
public sealed class TowerBottomMenu : Component
{
    const int Key = (int)ItemCode.TOWER_KEY;

    [Ui] Sprite _keySprite;
    [Ui] Label _ticketNumLabel, _keyNumLabel, _stoneNumLabel, _eventText;
    [Ui] SceneObject _eventPop;
    [Ui] PanelPresentBox _presentBox;

    SceneObject? _owner;

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        _keySprite.SpriteName = ItemTreasureBox.GetIconName(TreasureKind.item, Key, 1).iconName;
        _eventText.Text = DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.NormalShop, DataManager.getServerTime()) ?? "";
        // A missing badge text has become "" above, which hides the bubble.
        _eventPop.Active = _eventText.Text != "";
        _presentBox.Initialize(Object);
    }

    public void UpdateDisp()
    {
        // The player must already be loaded here, as null is not handled.
        var player = DataManager.user.player!;
        (_ticketNumLabel.Text, _keyNumLabel.Text, _stoneNumLabel.Text) = ($"{player.tower_ticket:#,##0}", player.GetItemNumString(Key), $"{player.soulStone:#,##0}");
    }

    /// <summary>
    /// The method's own name is the message, so renaming one of these also changes what the owner
    /// receives. Before Initialize a tap does nothing.
    /// </summary>
    void TapParty() => _owner?.Send(nameof(TapParty));
    void TapRewardCheck() => _owner?.Send(nameof(TapRewardCheck));
    void TapLog() => _owner?.Send(nameof(TapLog));
    void TapHowToPlay() => _owner?.Send(nameof(TapHowToPlay));
    void OnTapStone() => _owner?.Send(nameof(OnTapStone));
}
