namespace Veylorn;

/// <summary>In the cover event's area nothing is played before its opening was seen or after its end.</summary>
static class CoverEventGate
{
    /// <returns>Whether the player may go on; if not, he is being told why.</returns>
    public static bool Admits(ScreenDialog dialog)
    {
        if (!SeqMap.isCoverOrMopupEventArea || DataManager.gameinfo.cover is not { } cover)
            return true;
        if (!cover.isPlayable())
            dialog.Tell(SeqMap.EventOver, SeqMap.LeaveEndedEvent);
        else if (!DataManager.cover.IsReadEventDrama(daCover.EventDrama.Opening, cover.cover_id))
            ShowCoverMainEventStart(dialog, cover);
        else
            return true;
        return false;
    }

    static void ShowCoverMainEventStart(ScreenDialog dialog, CoverEvent cover) => dialog.Tell((cover.is_mop_up ? "大狩獵戰" : "踏破活動") + "開始了。\n播放開場劇情。", GoToArea);

    public static bool IsPresentBoxTight => SeqMap.isCoverOrMopupEventArea && PresentCommonUtil.IsCloseToBoxSizeLimit(PresentCommonUtil.CheckBoxSizeType.Before_EventQuest);

    public static PanelCommonDialog? WarnOfPresentBox(ScreenDialog dialog, Action<bool> answered) =>
        PresentCommonUtil.ShowBoxOverflowWarning(answered, PresentCommonUtil.CheckBoxSizeType.Before_EventQuest, dialog.Holder, overWebWindow: false);

    public static void GoToArea()
    {
        ForgetPortal();
        daCover.GoCoverArea(-1);
    }

    /// <summary>Who has gone somewhere from the portal doesn't find it open again at home.</summary>
    public static void ForgetPortal()
    {
        if (DataManager.clientData.HomeInitOpenType == ClientData.HomeOpenType.Portal)
            DataManager.clientData.HomeInitOpenType = ClientData.HomeOpenType.None;
    }
}
