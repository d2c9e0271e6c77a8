/*
 * Tells what the finished quest has opened: a new area, a new town, the hero's gauge, a memory in
 * it, a story buff, and last the notice that no further quest is there yet. CheckStory starts the
 * chain, and a _Check either begins its step or asks the next one. This news lies in Client and is
 * cleared as its step is played, so it isn't told twice. StepStory drives the steps that wait for
 * the map or for a time; the gauge and the dialogs move the flow on themselves through
 * ChangeSequence.
 */
using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// Where the story goes on, and what it has opened.
public sealed partial class PanelQuestResult
{
    const float NextAreaIconWaitTime = 1.5f, NextPlaceIconWaitTime = 1.5f, MusicFade = 0.2f;

    /// <summary>
    /// A map that is ready may still be hidden by the cover, so both are asked.
    /// </summary>
    bool IsMapShown => IsMapReady && IsUncovered;

    /// <summary>
    /// When a quest opens a town, the flow goes from NextPlace_ToArea_Start through the two waits
    /// and the move to NextPlace_Icon_Wait, stays there for 1.5 seconds and goes on to
    /// HeroSystem_Release_Check.
    /// </summary>
    SequenceType? StepStory() => currentType switch
    {
        StoryChart_Check when IsUncovered => GoToStoryChart(),

        NextArea_ToArea_Start when IsUncovered => GoToArea(Client.lastAreaID, NextArea_ToArea_Wait),
        NextArea_ToArea_Wait when IsMapShown => NextArea_Move_Start(Client.questUpdateNext_Area!),
        NextArea_Move_Wait when IsMapShown => MarkTown(ref Client.questUpdateNext_Area, NextArea_Icon_Wait),
        NextArea_Icon_Wait when HasWaited(NextAreaIconWaitTime) => NextPlace_Check(),

        // The area is built under the cover, and the town's marker has to be gone before that lifts.
        NextPlace_ToArea_Start when IsUncovered => HideMarker(GoToArea(Client.questUpdateNext_Place!.area_id, NextPlace_ToArea_Wait1)),
        NextPlace_ToArea_Wait1 when _panelV3Map.HasArea || IsMapShown => HideMarker(NextPlace_ToArea_Wait2),
        NextPlace_ToArea_Wait2 when IsMapShown => NextPlace_Move_Start(),
        NextPlace_Move_Wait when !_panelV3Map.IsTween() => MarkTown(ref Client.questUpdateNext_Place, NextPlace_Icon_Wait),
        NextPlace_Icon_Wait when HasWaited(NextPlaceIconWaitTime) => HeroSystem_Release_Check(),

        HeroSystem_Release_Start when IsUncovered => GoHome(),
        HeroSystem_Release_Wait when IsMapShown => HeroSystem_GaugeUp_Check(),
        _ => null,
    };

    /// <summary>
    /// A story chart goes before the other news, and as the scene is left for it, the rest isn't
    /// looked at here.
    /// </summary>
    SequenceType CheckStory() => Client.questUpdateStoryChart ? StoryChart_Check : NextArea_Check();
    SequenceType NextArea_Check() => Client.questUpdateNext_Area is not null ? NextArea_ToArea_Start : NextPlace_Check();
    SequenceType NextPlace_Check() => Client.questUpdateNext_Place is not null ? NextPlace_ToArea_Start : HeroSystem_Release_Check();
    SequenceType HeroSystem_Release_Check() => Client.questUpdateHeroSystemOpen ? HeroSystem_Release_Start : HeroSystem_GaugeUp_Check();
    SequenceType HeroSystem_GaugeUp_Check() => Client.questUpdeteHeroSystemQuestInfo is { } memory ? HeroSystem_GaugeUp_Start(memory) : OpenMainBuff_Check();
    SequenceType OpenMainBuff_Check() => Client.questUpdateOpenMainBuff ? OpenMainBuff_Start() : NextNoDelivered_Check();
    SequenceType NextNoDelivered_Check() => Client.questUpdateNoDelivered ? NextNoDelivered_Start() : None;

    /// <summary>The flow stays where it is: the cover doesn't lift again in this scene.</summary>
    static SequenceType GoToStoryChart()
    {
        PanelStoryChart.CharaQuestOpenFlag = false;
        SequenceManager.ChangeSequence("StoryChart", TransitionType.FadeWait);
        return StoryChart_Check;
    }

    SequenceType GoToArea(int areaId, SequenceType next)
    {
        daQuest.SetActiveQuestTabPrefs(0);
        _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Area, areaId);
        return next;
    }

    /// <summary>
    /// The map stands in the last area when this is called, and the effect is given the new area
    /// and its town.
    /// </summary>
    SequenceType NextArea_Move_Start(QuestDigest abroad)
    {
        _panelV3Map.ChangeAreaEffect(abroad.area_id, abroad.place_id);
        return NextArea_Move_Wait;
    }

    /// <summary>
    /// In the first arm the inner GoToArea runs before this, so the area is asked for and then the
    /// marker hidden; the second arm hides it again once the area is there.
    /// </summary>
    SequenceType HideMarker(SequenceType next)
    {
        _panelV3Map.SetNextActive(Client.questUpdateNext_Place!.place_id, false);
        return next;
    }

    SequenceType NextPlace_Move_Start()
    {
        _panelV3Map.PlayTweenPos(Client.questUpdateNext_Place!.place_id);
        return NextPlace_Move_Wait;
    }

    /// <summary>
    /// Takes the field itself by ref to empty it. That has to come last, since HideMarker and
    /// NextPlace_Move_Start still read the place from it.
    /// </summary>
    SequenceType MarkTown(ref QuestDigest? news, SequenceType next)
    {
        _panelV3Map.PlayNextEffect(news!.place_id);
        news = null;
        return next;
    }

    SequenceType GoHome()
    {
        Client.questUpdateHeroSystemOpen = false;
        _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Home, 0);
        return HeroSystem_Release_Wait;
    }

    SequenceType HeroSystem_GaugeUp_Start(HeroSystemQuestInfo memory)
    {
        Client.questUpdeteHeroSystemQuestInfo = null;
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        StartRoutine(PanelHeroGaugeUp.Play(_nullCommonDialog, [memory], OnGaugeShown));
        // StepStory has no arm for this sequence: OnGaugeShown ends it.
        return HeroSystem_GaugeUp_Wait;
    }

    void OnGaugeShown(bool isFull)
    {
        // A full gauge leaves for the hero's scene with the music down, and the flow isn't moved
        // on.
        if (isFull)
        {
            SequenceManager.ChangeSequence("HeroStoryOpen", TransitionType.FadeWait);
            return;
        }
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        ChangeSequence(OpenMainBuff_Check());
    }

    SequenceType OpenMainBuff_Start()
    {
        Client.questUpdateOpenMainBuff = false;
        DataManager.storyBuff.CalcCurrentClearedNum();
        DataManager.storyBuff.CalcCurrentReceivedNum();
        // In the tutorial the answer comes at once.
        ChangeSequence(OpenMainBuff_Wait);
        PanelStoryRewardWindow.Create(_nullCommonDialog, offersWays: false).OnSelectReward(_ => ChangeSequence(NextNoDelivered_Check()));
        // The answer may already have moved the flow on, and returning OpenMainBuff_Wait would set
        // it back.
        return currentType;
    }

    SequenceType NextNoDelivered_Start()
    {
        Client.questUpdateNoDelivered = false;
        ShowV3MainQuestNextMsg(_quest?.hero ?? 0, () => ChangeSequence(None));
        return NextNoDelivered_Wait;
    }

    void ShowV3MainQuestNextMsg(int hero, Action read)
    {
        var isComplete = DataManager.quest.V3MainConstantData.IsMainStoryComplete(hero);
        // The dialog is made last in the test, so none is created for an unfinished story or
        // another hero. If it can't be made, the plain text is shown instead.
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
