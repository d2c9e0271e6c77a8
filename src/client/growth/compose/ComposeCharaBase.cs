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
        ShowGrowth(rate, lvUpNum, limitBreakNum);
        _parent.Send("UpdateBaseCharacterLvs");
    }
}
