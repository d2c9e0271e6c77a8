using static Veylorn.StoryFrame;

namespace Veylorn;

/// <summary>Shows on the chart where the quest just won leads, and goes back to the map.</summary>
public sealed class PanelStoryChartEffect : Component
{
    const int LeadingHero = (int)daQuest.HeroType.HOME_01;

    [Ui] SceneObject _nullTouchBlock, _nullStoryClear, _nullClossDestinyWindow;

    PanelChartMap _panelChartMap;

    public bool IsPlaying => _nullTouchBlock.Active;

    static ClientData Client => DataManager.clientData;

    public void Initialize(PanelChartMap chart)
    {
        _panelChartMap = chart;
        SequenceManager.FinishTransition();
        _nullTouchBlock.Active = Client.questUpdateStoryChart;
        Client.questUpdateStoryChart = false;
        if (IsPlaying)
            StartRoutine(Run(Client.selectedQuestDigest));
    }

    IEnumerator Run(QuestDigest? quest)
    {
        if (quest is not null)
        {
            var tree = DataManager.questTree.masterData;
            var nextId = DataManager.questRoute.masterData.GetNextQuestID(quest.hero, quest.quest_id);
            if (DataManager.quest.findDigest(nextId) is { } next)
                MainStorySelectManager.ChoosePlayableDifficulty(next);
            if (tree.GetData(quest.hero, quest.quest_id) is { } row && tree.GetData(quest.hero, nextId) is { } nextRow && _panelChartMap.IconOf(row) is { } icon)
                yield return StartRoutine(Lead(quest, icon, row, nextRow));
        }
        if (Client.questUpdateNext_Area is not null || Client.questUpdateNext_Place is not null)
            Client.lastTownID = -1;
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        SequenceManager.ChangeSequence("Map", TransitionType.FadeWait);
    }

    IEnumerator Lead(QuestDigest quest, PanelStoryChartIcon icon, QuestTreeData row, QuestTreeData nextRow)
    {
        var heroes = quest.GetHeroList();
        var targets = PanelStoryChartIcon.NextRows(quest).Select(next => _panelChartMap.IconOf(next.Row)).OfType<PanelStoryChartIcon>().Distinct().ToList();
        targets.ForEach(target => target.HideHeroes(heroes));
        icon.HideLines(heroes);
        _panelChartMap.IconOf(nextRow)?.NextMark.SetAllInactive();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        icon.PlayFlash();
        yield return icon.PlayClear();

        var endsChapter = row.story != nextRow.story;
        if (endsChapter)
        {
            yield return StartRoutine(CelebrateChapter(row));
            if (quest.hero == LeadingHero && DataManager.quest.V3MainConstantData.IsMainStoryComplete(LeadingHero))
                yield break;
        }
        targets.ForEach(target => target.PlayFlash());
        yield return Wait.Seconds(1.5f);
        icon.PlayDrawLine(heroes);
        yield return Wait.For(() => !icon.IsPlayDrawLine);
        if (endsChapter)
        {
            _panelChartMap.PlayTweenPos(nextRow);
            yield return Wait.For(() => !_panelChartMap.isTween);
        }
        if (nextRow.destiny != 0)
        {
            var window = Create<PanelClossDestinyWindow>("Panel_ClossDestinyWindow", _nullClossDestinyWindow);
            window.Open(nextRow);
            yield return Wait.For(() => !window);
        }
        if (_panelChartMap.IconOf(nextRow)?.NextMark is { } mark)
        {
            mark.PlayAnimation();
            yield return Wait.For(() => !mark.IsPlayingAnimation);
        }
        yield return Wait.Seconds(0.5f);
    }

    IEnumerator CelebrateChapter(QuestTreeData row)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.2f, volume: 0.2f);
        Sound("SE_CHART_CHAPTER_CLEAR");
        var banner = Create<PanelStoryClear>("Panel_StoryClear", _nullStoryClear);
        banner.Initialize(row.hero_id, row.story, row.is_accompany_hero);
        yield return Wait.For(() => !banner.IsPlaying);
        banner.Object.Destroy();
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
    }
}
