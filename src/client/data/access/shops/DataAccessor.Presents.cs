namespace Veylorn;

// The present box.
public sealed partial class DataAccessor
{
    public void getPresentList(Action<DP_RESULT> callback) =>
        Send($"/present/list", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);

    public void receivePresent(Action<DP_RESULT> callback, long[] getList) => Send($"/present/recv{getList:p}", callback, answer =>
    {
        if (!answer.IsOk)
            return;
        _addCardArray = null;
        if (getList.Length > 1)
            answer.DispatchAsOnePresentation();
        else
            answer.Dispatch();
        // Materials alone are not worth a presentation.
        if (RewardManager.GetCardListNum() == 0 || !IsExistCharaCard())
            RewardManager.ClearNewCardList();
    }, mode: DispatchMode.ByHand);

    /// <summary>The last answer has brought a character.</summary>
    public static bool IsExistCharaCard() => _addCardArray?.Any(card => card.type is CardType.Chara or CardType.CharaLimitBreak) ?? false;

    /// <param name="title">What the player did to earn it, such as "review".</param>
    public void getIncentive(Action<DP_RESULT> callback, string title) =>
        Send($"/user/incentive?type={title}", callback, mode: DispatchMode.ByHand);

    /// <summary>Hands in a gift code; what it brings waits in the present box.</summary>
    public void sendSerialCode(Action<DP_RESULT> callback, string campaign, string code) =>
        Send($"/present/serial?campaign={campaign}&code={code}", callback, mode: DispatchMode.ByHand);
}
