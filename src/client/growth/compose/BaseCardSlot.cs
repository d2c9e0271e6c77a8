namespace Veylorn;

/// <summary>The place of the card that is to grow: its cell, or an empty frame. A tap on either asks the screen for another base.</summary>
public abstract class BaseCardSlot : Component
{
    [Ui] SceneObject _nullCardItem, _emptyBox;

    protected SceneObject _parent;
    protected CardResourceManager _cardManager;

    PartyManager _partyManager;

    public CardListItem? BaseCardItem { get; private set; }

    /// <summary>What a finger meets here now.</summary>
    public SceneObject Frame => BaseCardItem?.Object ?? _emptyBox;

    protected abstract string TapMessage { get; }

    public void Initialize(SceneObject parent, PartyManager partyManager, CardResourceManager cardManager) =>
        (_parent, _partyManager, _cardManager) = (parent, partyManager, cardManager);

    public virtual CardInfo? GetBaseCardInfo() => BaseCardItem?.GetCardInfo();
    public long GetSelectedCharaIndex() => GetBaseCardInfo()?.idx ?? -1;
    public void SetStatusType(CardListItem.CardStatusType type) => BaseCardItem?.SetStatusDispType(type);
    public virtual void ResetEventAbility() => BaseCardItem?.SetEventAbility();

    public virtual void SetCardTexture()
    {
        BaseCardItem?.SetCardTex(true);
        BaseCardItem?.SetLockState(showButton: false);
    }

    protected void EnableBase(bool hasCard) => (_nullCardItem.Active, _emptyBox.Active) = (hasCard, !hasCard);

    protected void ShowCell(CardInfo? card, CardListItem.CardListDispType dispType)
    {
        EnableBase(card is not null);
        BaseCardItem?.Object.DestroyNow();
        BaseCardItem = card is null ? null : CardListItem.Create(_nullCardItem);
        BaseCardItem?.Initialize(_cardManager, Object, new PartyManager.MemberData(card, _partyManager.GetCharaType(_partyManager.MainPartyIdx, card!.idx)));
        BaseCardItem?.SetItemDispType(dispType);
        SetCardTexture();
    }

    /// <summary>A base at its cap shows no growth, unless that cap is raised.</summary>
    /// <param name="addExp">Given, the campaign's tag goes when more experience would be of no use.</param>
    /// <returns>Whether the experience reaches the cap.</returns>
    protected bool ShowGrowth(float rate, int lvUpNum, int limitBreakNum, int? addExp = null)
    {
        if (BaseCardItem is not { } cell || GetBaseCardInfo() is not { } card)
            return false;
        var canGrow = limitBreakNum > 0 || !card.IsNowLvMax();
        cell.SetGrowthGaugeUpdate(canGrow ? rate : 0, canGrow ? lvUpNum : 0, limitBreakNum);
        var isFull = canGrow ? cell.UpdateLv >= cell.UpdateMaxLv : addExp > 0;
        if (addExp is not null)
            cell.SetExpUpTag(!isFull);
        return isFull;
    }

    void OnEmptyTap() => OnCardTap();
    void OnButtonSelect() => _parent.Send("ShowCardInfo", GetBaseCardInfo());

    void OnCardTap()
    {
        Sfx.Play("SE_TOUCH");
        _parent.Send(TapMessage);
    }
}
