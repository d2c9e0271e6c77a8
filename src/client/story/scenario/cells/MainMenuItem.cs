namespace Veylorn;

/// <summary>The row of main and side stories, and of most events.</summary>
public sealed class MainMenuItem : StoryMenuItem
{
    int _myHeroId;

    public int HeroId => _myHeroId;

    protected override ButtonActiveState AfterEffect => ButtonActiveState.ActiveOnly;

    public bool IsDramaPlayable() => _bookidData.id >= 1 && _nullDramaIcon.Active;

    public void SetHero(int idx, int heroType, MenuState state)
    {
        _myHeroId = heroType;
        SetEntry(idx, daQuest.GetHeroStory(heroType, false), state);
    }

    public void SetV4World(int idx, string? worldName, MenuState state) => SetEntry(idx, worldName, state);

    public void SetEpisode(int idx, string? menuName, MenuState state) => SetEntry(idx, menuName, state);

    public void SetEpisode(int idx, EpisodeInfo episode, MenuState state)
    {
        _bookidData.id = -1;
        SetEpisode(idx, episode.name, state);
    }

    public void SetEpisode(int idx, BookData book, MenuState state)
    {
        _bookidData.id = book.id;
        SetEpisode(idx, book.title, state);
    }

    public void SetQuest(int idx, int questId, MenuState state, ButtonActiveState buttonState = ButtonActiveState.ActiveOnly, int storyNo = -1) =>
        SetQuestEntry(idx, new() { id = questId }, state, buttonState, storyNo);

    public void SetQuest(int idx, BookidData entry, MenuState state, ButtonActiveState buttonState, int storyNo) =>
        SetQuestEntry(idx, entry, state, buttonState, storyNo);

    /// <summary>Puts the bookmark on the quest that was read last.</summary>
    public void SetPlayingDramaFrame(bool set)
    {
        if (_isQuestItem && GetMenuState() == MenuState.Active)
            SetFrame(FrameNames[set ? 2 : 1][(int)MenuState.Active]);
    }
}
