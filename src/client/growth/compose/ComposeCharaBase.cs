namespace Veylorn;

/// <summary>The base of a feeding or a limit break, with the level that it would reach.</summary>
public sealed class ComposeCharaBase : BaseCardSlot
{
    protected override string TapMessage => "ChangeBaseCharacter";

    public void SetCharacter(CardInfo? card, CardListItem.CardListDispType dispType)
    {
        if (card is not null && card.idx == GetSelectedCharaIndex())
            return;
        ShowCell(card is { ID: > 0 } ? card : null, dispType);
        if (dispType == CardListItem.CardListDispType.LimitBreakBase)
            BaseCardItem?.SetExpUpTag(false);
        _parent.Send("UpdateBaseCharacterLvs");
    }

    public void SetUpdateExpInfo(float rate, int lvUpNum, int limitBreakNum)
    {
        if (GetBaseCardInfo() is not { } card)
            return;
        var canGrow = limitBreakNum > 0 || !card.IsNowLvMax();
        BaseCardItem!.SetGrowthGaugeUpdate(canGrow ? rate : 0, canGrow ? lvUpNum : 0, limitBreakNum);
        _parent.Send("UpdateBaseCharacterLvs");
    }
}
