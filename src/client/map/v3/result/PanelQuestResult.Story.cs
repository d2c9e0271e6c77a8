using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// Where the story goes on, and what it has opened.
public sealed partial class PanelQuestResult
{
    const float NextAreaIconWaitTime = 1.5f, NextPlaceIconWaitTime = 1.5f, MusicFade = 0.2f;

    static bool NextArea_Check() => Client.questUpdateNext_Area is not null;
    static bool NextPlace_Check() => Client.questUpdateNext_Place is not null;
    static bool HeroSystem_Release_Check() => Client.questUpdateHeroSystemOpen;
    static bool HeroSystem_GaugeUp_Check() => Client.questUpdeteHeroSystemQuestInfo is not null;
    static bool OpenMainBuff_Check() => Client.questUpdateOpenMainBuff;
    static bool NextNoDelivered_Check() => Client.questUpdateNoDelivered;

    bool IsMapShown() => IsMapReady && IsUncovered();

    IEnumerator GoToStoryChart()
    {
        PanelStoryChart.CharaQuestOpenFlag = false;
        yield return Uncovered;
        yield return Leave(StoryChart_Check, "StoryChart", TransitionType.FadeWait);
    }

    IEnumerator ShowNextArea()
    {
        var next = Client.questUpdateNext_Area!;
        yield return Uncovered;
        daQuest.SetActiveQuestTabPrefs(0);
        yield return NextArea_ToArea_Start();
        yield return NextArea_Move_Start(next);
        yield return NextArea_Icon_Start(next);
    }

    IEnumerator NextArea_ToArea_Start()
    {
        _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Area, Client.lastAreaID);
        return Until(NextArea_ToArea_Wait, IsMapShown);
    }

    IEnumerator NextArea_Move_Start(QuestDigest next)
    {
        _panelV3Map.ChangeAreaEffect(next.area_id, next.place_id);
        return Until(NextArea_Move_Wait, IsMapShown);
    }

    IEnumerator NextArea_Icon_Start(QuestDigest next)
    {
        _panelV3Map.PlayNextEffect(next.place_id);
        Client.questUpdateNext_Area = null;
        return Pause(NextArea_Icon_Wait, NextAreaIconWaitTime);
    }

    IEnumerator ShowNextPlace()
    {
        var next = Client.questUpdateNext_Place!;
        yield return Uncovered;
        daQuest.SetActiveQuestTabPrefs(0);
        yield return NextPlace_ToArea_Start(next);
        yield return NextPlace_Move_Start(next);
        yield return NextPlace_Icon_Start(next);
    }

    /// <summary>The area is built under the cover, and its marker has to be gone before that lifts.</summary>
    IEnumerator NextPlace_ToArea_Start(QuestDigest next)
    {
        _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Area, next.area_id);
        _panelV3Map.SetNextActive(next.place_id, false);
        yield return Until(NextPlace_ToArea_Wait1, () => _panelV3Map.HasArea || IsMapShown());
        _panelV3Map.SetNextActive(next.place_id, false);
        yield return Until(NextPlace_ToArea_Wait2, IsMapShown);
    }

    IEnumerator NextPlace_Move_Start(QuestDigest next)
    {
        _panelV3Map.PlayTweenPos(next.place_id);
        return Until(NextPlace_Move_Wait, () => !_panelV3Map.IsTween());
    }

    IEnumerator NextPlace_Icon_Start(QuestDigest next)
    {
        _panelV3Map.PlayNextEffect(next.place_id);
        Client.questUpdateNext_Place = null;
        return Pause(NextPlace_Icon_Wait, NextPlaceIconWaitTime);
    }

    IEnumerator HeroSystem_Release_Start()
    {
        yield return Uncovered;
        Client.questUpdateHeroSystemOpen = false;
        _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Home, 0);
        yield return Until(HeroSystem_Release_Wait, IsMapShown);
    }

    IEnumerator HeroSystem_GaugeUp_Start()
    {
        var (memory, isFull) = (Client.questUpdeteHeroSystemQuestInfo!, false);
        Client.questUpdeteHeroSystemQuestInfo = null;
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        ChangeSequence(HeroSystem_GaugeUp_Wait);
        yield return PanelHeroGaugeUp.Play(_nullCommonDialog, [memory], full => isFull = full);
        if (isFull)
            yield return Leave(HeroSystem_GaugeUp_Wait, "HeroStoryOpen", TransitionType.FadeWait);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
    }

    IEnumerator OpenMainBuff_Start()
    {
        var isAnswered = Client.questUpdateOpenMainBuff = false;
        DataManager.storyBuff.CalcCurrentClearedNum();
        DataManager.storyBuff.CalcCurrentReceivedNum();
        PanelStoryRewardWindow.Create(_nullCommonDialog, offersWays: false).OnSelectReward(_ => isAnswered = true);
        return Until(OpenMainBuff_Wait, () => isAnswered);
    }

    IEnumerator NextNoDelivered_Start()
    {
        var isRead = Client.questUpdateNoDelivered = false;
        ShowV3MainQuestNextMsg(_quest?.hero ?? 0, () => isRead = true);
        return Until(NextNoDelivered_Wait, () => isRead);
    }

    void ShowV3MainQuestNextMsg(int hero, Action read)
    {
        var isComplete = DataManager.quest.V3MainConstantData.IsMainStoryComplete(hero);
        if (!isComplete || hero != (int)daQuest.HeroType.HOME_01 || CreateV3CompleteDialog() is not { } dialog)
        {
            PanelCommonDialog.Ask(_nullCommonDialog, GetNoDeliveredMsg(hero, isComplete), _ => read());
            return;
        }
        dialog.Initialize(Object);
        dialog.BringIn("", () =>
        {
            dialog.Dismiss(true);
            read();
        }, null, isDestroy: true);
    }

    CommonVariableDialog? CreateV3CompleteDialog() =>
        Resources.Instantiate<CommonVariableDialog>("2D/Prefab/StoryChart/Panel_V3StoryChartEnd_Dialog", _nullCommonDialog);

    static string GetNoDeliveredMsg(int hero, bool complete) =>
        complete ? $"第3部主線故事\n{daQuest.GetHeroStory(hero, false)}結束了！\n請繼續期待Brasswyn！" : "至下回任務開始請稍候";
}
