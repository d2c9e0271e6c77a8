/*
 * Shows a won item in up to two stages, driven by _state. OpenTreasureBox plays a chest, and
 * StepTreasureBox waits each frame for its end before handing the item to Present; the reward for
 * a place goes to Present directly. Present either leaves for the Reward scene or opens the item
 * panel, which StepItemGetEffect closes before it returns to the area or the town.
 */
namespace Veylorn;

// What the player finds on a route or earns with a quest.
public sealed partial class SeqMap
{
    ItemTreasureBox? _treasureBox;
    PanelGetItem? _panelGetItem;

    public void OpenTreasureBox(ItemDetail item)
    {
        _treasureBox ??= Create<ItemTreasureBox>("Common/Panel_TreasureBox", _nullItemGetEffect);
        _treasureBox.Initialize(item, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
        _treasureBox.StartAnimation(0);
        _state = MapSeqState.TreasureOpen;
        SetTouchBlock(true);
    }

    /// <summary>The reward for reaching a place.</summary>
    public void SetRewardGetEffect(daPlaceReward reward) => Present(new() { type = reward.type, id = reward.id, val = reward.val }, "獲得地圖到達報酬！");

    public void CreateItemGetEffect(ItemDetail item, string msg)
    {
        if (!_panelGetItem)
            _panelGetItem = Create<PanelGetItem>("Map/Panel_GetItem", _nullItemGetEffect);
        // StepTreasureBox passes an empty message, so the map type picks the text: the area names
        // the chest, another screen the quest reward.
        var plain = _currentMapType == MapType.Area ? "獲得寶箱！" : "獲得任務達成的報酬！";
        _panelGetItem.InitEffect(item, msg.Length > 0 ? msg : plain, _cardResourceManager, _mapTexManager.GetDummyIconTex());
        _panelGetItem.SetEffect();
        _state = MapSeqState.ItemGetEffect;
    }

    void StepTreasureBox()
    {
        if (!_treasureBox!.IsAnimationEnd())
            return;
        Present(_treasureBox.GetTreasureItem()!, "");
        // Present sets this state only when it opened the item panel. When it leaves for Reward
        // the state is Max, and the box stays up until the scene changes.
        if (_state == MapSeqState.ItemGetEffect)
            Remove(ref _treasureBox);
    }

    /// <summary>A character whom the player meets for the first time has a scene of their own.</summary>
    void Present(ItemDetail item, string message)
    {
        // The list has to be loaded before IsNewByAlreadyCardList compares the item with it.
        RewardManager.LoadAlreadyCardList();
        var isNewCard = item.isCardType() && RewardManager.IsNewByAlreadyCardList(item);
        SetTouchBlock(!isNewCard);
        if (!isNewCard)
        {
            CreateItemGetEffect(item, message);
            return;
        }
        _selectedQuest = null;
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        RewardManager.CreateNewCardList();
        RewardManager.AddCardList(item);
        Leave("Reward");
    }

    void StepItemGetEffect()
    {
        if (!_panelGetItem!.IsEffectEnd())
            return;
        SetTouchBlock(false);
        _panelGetItem.DestroyEffect();
        (_panelGetItem, _selectedQuest) = (null, null);
        _state = _currentMapType == MapType.Area ? MapSeqState.AreaMap : MapSeqState.SelectQuest;
        ClearScreensSelection();
        RestartNotices();
    }
}
