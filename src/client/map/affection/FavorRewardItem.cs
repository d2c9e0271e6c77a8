/*
 * Shows one reward as a row with its threshold, its item and its state. Show fills the row and
 * keeps the callback, which OnTap runs with the row itself; the receiver reads Reward from it and
 * can play the clear effect.
 */
namespace Veylorn;

/// <summary>The reward for one sum of affection.</summary>
public sealed class FavorRewardItem : Component
{
    public enum DispType { Active, Cleared, Finished }

    [Ui] Sprite _base;
    [Ui] Label _favorLabel, _rewardName;
    [Ui] CommonItemIcon _itemIcon;
    [Ui] SceneObject _nullFinished, _nullCleared;

    Action<FavorRewardItem>? _tapCallback;

    public TotalFavorReward Reward { get; private set; } = new();

    public void Show(TotalFavorReward reward, DispType type, CardResourceManager? resourceManager, Action<FavorRewardItem> tapCallback)
    {
        (Reward, _tapCallback, _favorLabel.Text) = (reward, tapCallback, $"{reward.border:#,0}");
        (_nullCleared.Active, _nullFinished.Active) = (type == DispType.Cleared, type == DispType.Finished);
        _base.SpriteName = _nullCleared.Active ? "Main_Frame04_05" : "Main_Frame04_02";
        // A reward without an item still gets its threshold and state, but name and icon stay
        // untouched.
        if (reward.reward is not { } item)
            return;
        _rewardName.Text = $"{ItemTreasureBox.GetItemNameByItemDetail(item)} x {item.val:#,0}";
        _itemIcon.Initialize(item.type, item.id, resourceManager, null, false);
    }

    public OneShotEffect? PlayClearEffect()
    {
        Sfx.Play("SE_MISSION_CLEAR");
        return OneShotEffect.Play("Map/Ver3/Town/QuestIconGet01", _nullCleared);
    }

    void OnTap()
    {
        // The cleared mark doubles as the row's state: while it is hidden, for an active or
        // finished reward, taps do nothing.
        if (!_nullCleared.Active)
            return;
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(this);
    }
}
