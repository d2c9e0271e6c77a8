namespace Veylorn;

/// <summary>The row of chain stories and of past events. It takes taps unless it is locked.</summary>
public sealed class CampMenuItem : StoryMenuItem
{
    protected override ButtonActiveState AfterEffect => ButtonActiveState.ActiveAndCurrent;

    public string GetMenuLabel() => _txtLabel.Text;
    public void SetButtonActive(bool active) => _isActive = active;
    public void SetMenuState(MenuState state) => SetMenuState(state, AfterEffect);

    public void SetEpisode(int idx, EpisodeInfo episode, MenuState state) => SetEpisode(idx, episode.name, state);

    public void SetEpisode(int idx, string? menuName, MenuState state)
    {
        SetEntry(idx, menuName, state);
        SetActiveBase(false);
    }

    public void SetEvent(int idx, BookData book, MenuState state)
    {
        SetEntry(idx, book.title, state);
        _bookidData.id = book.id;
    }

    public void SetQuest(int idx, int questId, MenuState state) => SetQuest(idx, new BookidData { id = questId }, state);
    public void SetQuest(int idx, BookidData entry, MenuState state) => SetQuestEntry(idx, entry, state, AfterEffect, storyNo: -1);

    /// <summary>One of the three dramas around an event's quests.</summary>
    public void SetCoverResult(bool isPrologue, bool isOp, MenuState state)
    {
        (_bookidData.id, var title) = isPrologue ? (0, "序幕") : isOp ? (1, "開頭") : (2, "結尾");
        (_myIndex, _isQuestItem) = (-1, true);
        SetTitle(title);
        SetMenuState(state);
        SetDramaIcon(state == MenuState.Active);
    }
}
