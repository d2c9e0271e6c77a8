/*
 * Shows the base card for a limit break and, beside it, the number of limit breaks left, which
 * SetCharacter works out from the card.
 */
namespace Veylorn;

/// <summary>A base with a title, and with the limit breaks that it has left.</summary>
public sealed class LimitBreakCharaBase : BaseCardSlot
{
    [Ui] RestLimitBreakTag _restTag;

    protected override string TapMessage => "ChangeBaseCharacter";

    public void SetCharacter(CardInfo? card)
    {
        ShowCell(card, CardListItem.CardListDispType.LimitBreakBase);
        // Subtraction comes before the fallback, so a null anywhere in it gives 0; a cap of 4 with
        // 3 done gives 1.
        SetLimitBreakTagNum(card?.cacheCharaParameter?.limit_break - card?.limit_break ?? 0);
    }

    public void SetUpdateExpInfo(float rate, int lvUpNum, int limitBreakNum, int addExp) => ShowGrowth(rate, lvUpNum, limitBreakNum, addExp);

    public void SetLimitBreakTagNum(int num)
    {
        _restTag.Object.Active = BaseCardItem is not null;
        _restTag.SetRestNum(num, red: false);
    }
}
