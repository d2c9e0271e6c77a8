namespace Veylorn;

/// <summary>What the player was about to do is forgotten before the menu leads elsewhere.</summary>
static class MenuReset
{
    public static void ResetChangeSequence()
    {
        ResetHelperSelect();
        ResetLotteryFlag();
        ResetAlchemyFlag();
        ResetUzuFlag();
    }

    public static void ResetHelperSelect() => DataManager.clientData.ResetQuestData(back: false);
    public static void ResetLotteryFlag() => SeqReward.IsLottery = false;
    public static void ResetAlchemyFlag() => SeqReward.IsAlchemy = false;
    public static void ResetUzuFlag() => SeqReward.IsReturnUzuResult = false;
}
