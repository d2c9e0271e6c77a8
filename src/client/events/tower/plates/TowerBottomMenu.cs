namespace Veylorn;

/// <summary>The foot of the tower's screen: tickets, keys, stones and presents. Its buttons speak to the screen itself.</summary>
public sealed class TowerBottomMenu : Component
{
    const int Key = (int)ItemCode.TOWER_KEY;

    [Ui] Sprite _keySprite;
    [Ui] Label _ticketNumLabel, _keyNumLabel, _stoneNumLabel, _eventText;
    [Ui] SceneObject _eventPop;
    [Ui] PanelPresentBox _presentBox;

    public void Initialize()
    {
        _keySprite.SpriteName = ItemTreasureBox.GetIconName(TreasureKind.item, Key, 1).iconName;
        _eventText.Text = DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.NormalShop, DataManager.getServerTime()) ?? "";
        _eventPop.Active = _eventText.Text != "";
        _presentBox.Initialize(Object);
    }

    public void UpdateDisp()
    {
        var player = DataManager.user.player!;
        (_ticketNumLabel.Text, _keyNumLabel.Text, _stoneNumLabel.Text) = ($"{player.tower_ticket:#,##0}", player.GetItemNumString(Key), $"{player.soulStone:#,##0}");
    }
}
