using static Veylorn.PanelScenario;

namespace Veylorn;

// What other scenes want the book to open on.
public sealed partial class SeqOption
{
    static ScenarioType _skipScenario = ScenarioType.Max, _clearedScenario = ScenarioType.Max;

    bool _isScenarioReady;

    /// <summary>The book only shows that a quest was cleared, and takes no taps.</summary>
    public static bool IsScenarioClear { get; private set; }

    public static void ClearStaticValues()
    {
        _skipScenario = _clearedScenario = ScenarioType.Max;
        PanelCampaign._targetQuestID = PanelVeylorn._targetEventID = PanelMainStory._targetQuestID = -1;
        PanelSideStory._targetQuestID = PanelCollaboStory._targetQuestID = -1;
    }

    /// <summary>The caller changes to the scene itself.</summary>
    public static void SetQuestClearEffect(QuestType type, int questId)
    {
        if (type is QuestType.Campaign or QuestType.Main or QuestType.Side)
            _clearedScenario = Aim(type, questId);
    }

    /// <summary>Opens the book on a quest or an event, from anywhere.</summary>
    public static void ShowSelectedQuest(QuestType type, int targetQuestId)
    {
        var page = Aim(type, targetQuestId);
        if (World.Find<SeqOption>() is { } scene)
        {
            if (page != ScenarioType.Max)
                scene.StartRoutine(scene.SkipScenario(page));
            return;
        }
        _skipScenario = page;
        SequenceManager.ChangeSequence("Option");
    }

    /// <summary>Asks once in a visit what the player has finished and read. Without an answer the book shows what is known.</summary>
    public Wait LoadProgress()
    {
        if (!_isScenarioReady)
        {
            SequenceManager.ShowProgressIcon(true);
            DataManager.accessor.getUserPlayedProgress(_ =>
            {
                SequenceManager.ShowProgressIcon(false);
                _isScenarioReady = true;
            });
        }
        return Wait.For(() => _isScenarioReady);
    }

    /// <summary>Tells the page of that kind of quest what to mark.</summary>
    static ScenarioType Aim(QuestType type, int id)
    {
        switch (type)
        {
            case QuestType.Campaign:
                PanelCampaign._targetQuestID = id;
                return ScenarioType.Campaign;
            case QuestType.Main:
                PanelMainStory._targetQuestID = id;
                return ScenarioType.MainStory;
            case QuestType.Side when DataManager.episode.getSideStoryEpisodeInfo(id) is { collabo: true }:
                PanelCollaboStory._targetQuestID = id;
                return ScenarioType.CollaboStory;
            case QuestType.Side:
                PanelSideStory._targetQuestID = id;
                return ScenarioType.SideStory;
            case QuestType.Event or QuestType.Universe or QuestType.XwrUniverse:
                PanelVeylorn._targetEventID = id;
                return type == QuestType.Event ? ScenarioType.Veylorn : ScenarioType.UniverseStory;
            default:
                return ScenarioType.Max;
        }
    }

    static void ForgetUnknownEvent(ScenarioType page)
    {
        if (page == ScenarioType.Veylorn && !DataManager.cover.hasResult)
            PanelVeylorn._targetEventID = -1;
    }

    IEnumerator SkipScenario(ScenarioType page)
    {
        yield return LoadProgress();
        yield return Wait.For(() => !IsBusy);
        ForgetUnknownEvent(page);
        yield return TurnTo(page);
    }
}
