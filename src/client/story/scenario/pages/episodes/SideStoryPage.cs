/*
 * Shows stories in one list that holds either the episodes or the quests of one episode.
 * SetScenarioPage chooses by whether Episode finds anything at _targetEpisodeIdx, and notes the
 * choice in _type, which SelectMenu and Back go by later. TargetQuestID carries the chosen quest
 * from call to call; below 1 none is chosen. Subclasses supply the stories and may change their
 * state, the numbering and what else is shown for a quest.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>Stories beside the main one. A first tap on a quest tells where it is played, a second reads it again.</summary>
public abstract class SideStoryPage : EpisodePage
{
    [Ui] SceneObject _nullPlaceInfo, _nullCategory, _nullEpisode;
    [Ui] Label _txtQuestPlace, _episodeLabel;
    [Ui] Button _goButton;

    protected abstract EpisodeList[] Stories { get; }

    /// <summary>
    /// Takes the first episode of the story only. An index of -1 or past the end gives null, and
    /// SetScenarioPage then lists the episodes.
    /// </summary>
    protected override EpisodeInfo? Episode => Stories.ElementAtOrDefault(_targetEpisodeIdx)?.episode?.FirstOrDefault();

    /// <summary>
    /// With quests [11, 12, 13] of which only 11 is cleared, at is 1, and quest 12 decides between
    /// Current and Disable.
    /// </summary>
    public static MenuState GetEpisodeMenuState(EpisodeInfo episode) => FirstUncleared(episode) is var at && at < 0
        ? MenuState.Active
        : DataManager.quest.isPlayable(episode.quest![at]) ? MenuState.Current : MenuState.Disable;

    public override void SetScenarioPage()
    {
        _panelScenario.SetCategory(Category);
        // A chosen quest overrules the stored index. If no story holds it, the index becomes -1
        // and the episodes are listed.
        if (TargetQuestID >= 1)
            _targetEpisodeIdx = FindTargetEpisodeIdx(TargetQuestID);
        var episode = Episode;
        _type = episode is null ? MenuType.SelectEpisode : MenuType.SelectQuest;
        (_nullPlaceInfo.Active, _nullCategory.Active, _nullEpisode.Active) = (false, episode is null, episode is not null);
        HideLeftPages(false);
        _list.Begin();
        if (episode is null)
            ListEpisodes();
        else
            ListQuests(episode);
    }

    public override void SelectMenu(SceneObject cell)
    {
        var row = cell.Get<MainMenuItem>()!;
        if (_type == MenuType.SelectEpisode)
            OpenEpisode(row);
        else if (!row.IsSelected())
        {
            Sfx.Play("SE_TOUCH");
            // Must come before _targetQuestIdx changes, as it still names the row that was
            // selected until now.
            _list[_targetQuestIdx]?.SetActiveBase(false);
            (TargetQuestID, _targetQuestIdx) = (row.GetQuestID(), row.GetIndex());
            row.SetActiveBase(true);
            SetQuestInfo(TargetQuestID, offersGo: row.GetMenuState() == MenuState.Current);
        }
        else if (row.GetBookidData().IsCleared())
        {
            Sfx.Play("SE_FIX");
            _panelScenario.PlayBookDrama(row.GetBookidData());
        }
    }

    public override bool Back()
    {
        // Kept before ResetPanel, so that the choice below goes by the page that was open.
        var from = _type;
        ResetPanel();
        if (from == MenuType.SelectQuest)
            _panelScenario.ChangeScenario(Category);
        else
            _lastEpisodeScrollVal = 0;
        return true;
    }

    protected override void OnMarked(StoryMenuItem row) => SetQuestInfo(row.GetQuestID(), offersGo: false);

    int FindTargetEpisodeIdx(int questId) => Array.FindIndex(Stories, story => story.episode is [{ quest: { } quests }, ..] && quests.Contains(questId));

    /// <summary>
    /// Gives -1 when nothing is left to clear, which holds for a null or empty quest list, too.
    /// </summary>
    static int FirstUncleared(EpisodeInfo episode) => Array.FindIndex(episode.quest ?? [], id => !DataManager.quest.isCleared(id));

    void ListEpisodes()
    {
        TargetQuestID = -1;
        _panelScenario.SetPageType(true);
        // The index counts through Stories and not through the rows: if the second of three
        // stories is locked, the rows carry 0 and 2.
        foreach (var (index, story) in Stories.Index())
            if (story.episode is [{ quest: not null } episode, ..] && StateOf(story, episode) is not MenuState.Disable and var state)
                _list.Add<MainMenuItem>(this, isSelectableItem: true).SetEpisode(index, episode, state);
        _list.Finish(_lastEpisodeScrollVal);
    }

    void ListQuests(EpisodeInfo episode)
    {
        var quests = episode.quest ?? [];
        _episodeLabel.Text = episode.name?.Replace("\\n", "\n") ?? "";
        _targetQuestIdx = Array.IndexOf(quests, TargetQuestID);
        // A chosen quest marks the current place, otherwise the first uncleared one does. It is -1
        // once all are cleared, and then each row is Active.
        var current = TargetQuestID >= 1 ? _targetQuestIdx : FirstUncleared(episode);
        foreach (var (i, id) in quests.Index())
            _list.Add<MainMenuItem>(this, isSelectableItem: true)
                .SetQuest(i, id, current < 0 ? MenuState.Active : StateAt(i, current), ButtonActiveState.ActiveAndCurrent, NumberOf(i));
        FinishQuestList();
        _panelScenario.SetPageType(current < 0);
    }

    /// <summary>
    /// A quest without a digest hides the place and ends here, before the button and ShowQuest are
    /// reached.
    /// </summary>
    void SetQuestInfo(int questId, bool offersGo)
    {
        var quest = DataManager.quest.findDigest(questId);
        _nullPlaceInfo.Active = quest is not null;
        if (quest is null)
            return;
        (_txtQuestPlace.Text, _goButton.Object.Active) = (GetPlaceName(quest), offersGo);
        _goButton.IsEnabled = CanGoTo(quest);
        ShowQuest(quest);
    }

    protected virtual void ShowQuest(QuestDigest quest) { }

    /// <summary>A story that is locked is not listed.</summary>
    protected virtual MenuState StateOf(EpisodeList story, EpisodeInfo episode) => GetEpisodeMenuState(episode);

    /// <summary>What stands above a quest's name; -1 for nothing.</summary>
    protected virtual int NumberOf(int index) => index + 1;

    protected void OnClickGo() => GoTo(DataManager.quest.findDigest(TargetQuestID));
}
