namespace Veylorn.Server;

/// <summary>Overnight each friend has borrowed the player's helper once, and says thanks with coins.</summary>
public sealed class HelpBonus : Feature
{
    const int CoinsEach = 20;

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var friends = call.Player.friends.Count;
        if (!isNewDay || friends == 0 || call.Player.loginDays < 2 || !call.World.Items.Contains(ItemId.Coin))
            return;
        Rewards.GiveItem(call, ItemId.Coin, friends * CoinsEach);
        login["help_bonus"] = $"昨天幫助了{friends}位好友！\n獲得了{call.World.ItemNames[ItemId.Coin]}{friends * CoinsEach}枚。";
    }
}
