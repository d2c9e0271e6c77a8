/*
 * Plays the aftermath of a won quest as a chain of states, then changes to the map. Initialize
 * starts it if the client data flags an update, and Prepare first hides the parts of the chart
 * that the win adds. OnFrame then drives Step: Start states launch something and move on at once,
 * while Wait states hold until it has finished. The usual path is clear effect, flash, line, next
 * icon; a finished chapter adds a banner and a scroll, and a crossing adds its window.
 */
using static Veylorn.PanelStoryChartIcon;
using static Veylorn.StoryFrame;

namespace Veylorn;

/// <summary>Shows on the chart where the quest just won leads, and goes back to the map.</summary>
public sealed class PanelStoryChartEffect : Component
{
    enum SequenceType
    {
        None, Init, Clear_Effect_Start, Clear_Effect_Wait, StoryClear_Start, StoryClear_Wait, Icon_Effect_Start, Icon_Effect_Wait, Line_Start, Line_Wait,
        Scroll_Start, Scroll_Wait, Destiny_Check, Destiny_Start, Destiny_Wait, Next_Effect_Start, Next_Effect_Wait, Wait, Scene_End,
    }

    /// <summary>
    /// The hero whose finished main story cuts the sequence short after the chapter banner.
    /// </summary>
    const int LeadingHero = (int)daQuest.HeroType.HOME_01;
    const float FlashSeconds = 1.5f, LastLookSeconds = 0.5f;

    [Ui] SceneObject _nullTouchBlock, _nullStoryClear, _nullClossDestinyWindow;

    PanelChartMap _panelChartMap;
    PanelStoryClear? _panelStoryClear;
    PanelClossDestinyWindow? _panelClossDestinyWindow;
    SequenceType _currentType;
    /// <summary>
    /// Seconds since the current state began; OnFrame sets it back to 0 at each change.
    /// </summary>
    float _sequenceCounter;
    QuestDigest _quest;
    int _quest_id, _hero_id, _next_quest_id;
    QuestTreeData _questTreeData, _questTreeData_next;

    /// <summary>
    /// Once begun, no state leads back to None, so this stays true up to the scene change.
    /// </summary>
    public bool IsPlaying => _currentType != SequenceType.None;

    static ClientData Client => DataManager.clientData;

    /// <summary>
    /// Compares the chapter of the quest won with that of the next: going from chapter 2 to 3 ends
    /// one, staying in 2 does not. It decides both the banner and the later scroll.
    /// </summary>
    bool EndsChapter => _questTreeData.story != _questTreeData_next.story;

    public void Initialize(PanelChartMap chart)
    {
        _panelChartMap = chart;
        SequenceManager.FinishTransition();
        _nullTouchBlock.Active = Client.questUpdateStoryChart;
        // When the win cannot be shown, the sequence begins at its last state and just returns to
        // the map.
        if (Client.questUpdateStoryChart)
            _currentType = Prepare(Client.selectedQuestDigest) ? SequenceType.Init : SequenceType.Scene_End;
        // The flag is used up here, after both reads, so that the next opening of the chart does
        // not replay the win.
        Client.questUpdateStoryChart = false;
    }

    /// <summary>Turns the chart back to where it stood before the win. False when the quest has no way on it.</summary>
    bool Prepare(QuestDigest? quest)
    {
        if (quest is null)
            return false;
        var tree = DataManager.questTree.masterData;
        _next_quest_id = DataManager.questRoute.masterData.GetNextQuestID(quest.hero, quest.quest_id);
        if (DataManager.quest.findDigest(_next_quest_id) is { } next)
            MainStorySelectManager.ChoosePlayableDifficulty(next);
        // Both quests need a row for this hero and the won one needs an icon. The chart is not
        // altered until these tests pass, so a refusal leaves it as it was drawn.
        if (tree.GetData(quest.hero, quest.quest_id) is not { } row || tree.GetData(quest.hero, _next_quest_id) is not { } nextRow
            || !_panelChartMap.IsEffectIcon(quest.quest_id, quest.hero))
            return false;
        (_quest, _quest_id) = (quest, quest.quest_id);
        _hero_id = quest.hero;
        _questTreeData = row;
        _questTreeData_next = nextRow;
        // Hidden now, before the first state runs, so that the line and the next icon can be
        // played in as new.
        _panelChartMap.SetCharaIconActive(quest, show: false);
        _panelChartMap.SetLineActive(quest, show: false);
        _panelChartMap.SetNextInactive(_next_quest_id, quest.hero);
        return true;
    }

    protected override void OnFrame()
    {
        _sequenceCounter += Time.Delta;
        // Several states may pass in one frame, and the loop ends when a step returns false. A
        // step that returned true without changing the state would spin here forever.
        while (IsPlaying && Step())
            _sequenceCounter = 0;
    }

    /// <returns>Whether another state has begun.</returns>
    bool Step()
    {
        // A Wait state whose condition is not yet met falls through to default, returns false and
        // is tried again next frame.
        switch (_currentType)
        {
            case SequenceType.Init when SequenceManager.IsTransitionStateNone():
                return ChangeSequence(SequenceType.Clear_Effect_Start);
            case SequenceType.Clear_Effect_Start:
                _panelChartMap.PlayEffect(_quest_id, _hero_id, EffectType.Clear);
                _panelChartMap.PlayEffect(_quest_id, _hero_id, EffectType.Flash);
                return ChangeSequence(SequenceType.Clear_Effect_Wait);
            case SequenceType.Clear_Effect_Wait when !_panelChartMap.IsPlayEffect(EffectType.Clear):
                return ChangeSequence(EndsChapter ? SequenceType.StoryClear_Start : SequenceType.Icon_Effect_Start);
            case SequenceType.StoryClear_Start:
                ShowStoryClear(_questTreeData);
                return ChangeSequence(SequenceType.StoryClear_Wait);
            // The banner exists here because StoryClear_Start, the one way into this state,
            // creates it.
            case SequenceType.StoryClear_Wait when !_panelStoryClear!.IsPlaying:
                _panelStoryClear.Object.Destroy();
                SoundManager.GetBgmPlayer().FadeIn(0.5f);
                // When the leading hero's main story is complete there is no next step to show, so
                // the flash, line and scroll are skipped.
                var endsStory = _hero_id == LeadingHero && DataManager.quest.V3MainConstantData.IsMainStoryComplete(LeadingHero);
                return ChangeSequence(endsStory ? SequenceType.Scene_End : SequenceType.Icon_Effect_Start);
            case SequenceType.Icon_Effect_Start:
                _panelChartMap.PlayNextEffect(_quest, EffectType.Flash);
                return ChangeSequence(SequenceType.Icon_Effect_Wait);
            // The limit must be exceeded, not just reached: with frames of 0.5 seconds the counter
            // reads 0.5, 1.0, 1.5, and the state passes at 2.0.
            case SequenceType.Icon_Effect_Wait when _sequenceCounter > FlashSeconds:
                return ChangeSequence(SequenceType.Line_Start);
            case SequenceType.Line_Start:
                _panelChartMap.PlayDrawLine(_quest);
                return ChangeSequence(SequenceType.Line_Wait);
            case SequenceType.Line_Wait when !_panelChartMap.IsPlayDrawLine():
                // Within a chapter the chart stays where it is; scrolling to the next node is for
                // a change of chapter.
                return ChangeSequence(EndsChapter ? SequenceType.Scroll_Start : SequenceType.Destiny_Check);
            case SequenceType.Scroll_Start:
                _panelChartMap.PlayTweenPos(_questTreeData_next);
                return ChangeSequence(SequenceType.Scroll_Wait);
            case SequenceType.Scroll_Wait when !_panelChartMap.isTween:
                return ChangeSequence(SequenceType.Destiny_Check);
            case SequenceType.Destiny_Check:
                // Any value but 0 marks the next node as a crossing.
                return ChangeSequence(_questTreeData_next.destiny != 0 ? SequenceType.Destiny_Start : SequenceType.Next_Effect_Start);
            case SequenceType.Destiny_Start:
                ShowCrossDestinyWindow(_questTreeData_next);
                return ChangeSequence(SequenceType.Destiny_Wait);
            // Nothing here clears the field; the wait ends when the window destroys itself after
            // the player's answer.
            case SequenceType.Destiny_Wait when !_panelClossDestinyWindow:
                return ChangeSequence(SequenceType.Next_Effect_Start);
            case SequenceType.Next_Effect_Start:
                _panelChartMap.PlayNextAnimation(_next_quest_id, _hero_id);
                return ChangeSequence(SequenceType.Next_Effect_Wait);
            case SequenceType.Next_Effect_Wait when !_panelChartMap.IsPlayNextAnimationt():
                return ChangeSequence(SequenceType.Wait);
            case SequenceType.Wait when _sequenceCounter > LastLookSeconds:
                return ChangeSequence(SequenceType.Scene_End);
            case SequenceType.Scene_End when SequenceManager.IsTransitionStateNone():
                Leave();
                // False is needed to leave the loop, since the state is still Scene_End and
                // IsPlaying still true.
                return false;
            default:
                return false;
        }
    }

    bool ChangeSequence(SequenceType type)
    {
        _currentType = type;
        return true;
    }

    void ShowStoryClear(QuestTreeData row)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.2f, volume: 0.2f);
        Sfx.Play("SE_CHART_CHAPTER_CLEAR");
        _panelStoryClear = Create<PanelStoryClear>("Panel_StoryClear", _nullStoryClear);
        _panelStoryClear.Initialize(row.hero_id, row.story, row.is_accompany_hero);
    }

    void ShowCrossDestinyWindow(QuestTreeData crossing)
    {
        _panelClossDestinyWindow = Create<PanelClossDestinyWindow>("Panel_ClossDestinyWindow", _nullClossDestinyWindow);
        _panelClossDestinyWindow.Open(crossing);
    }

    void Leave()
    {
        // Switched off first, so that later frames do not ask for the map again.
        Enabled = false;
        // Either value being set is enough to drop the remembered town.
        if (Client.questUpdateNext_Area is not null || Client.questUpdateNext_Place is not null)
            Client.lastTownID = -1;
        SequenceManager.ChangeSequence("Map", TransitionType.FadeWait);
    }
}
