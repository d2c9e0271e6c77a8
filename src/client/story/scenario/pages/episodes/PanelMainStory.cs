/*
 * Shows the main story as nested lists: heroes in the third part only, then chapters or worlds,
 * then quests. SetScenarioPage works out the level from the marked quest, the part, the hero and
 * the episode, and calls the matching List method. SelectMenu goes a level deeper or replays a
 * drama, and Back climbs one level. Both set the shared state before they call ChangeScenario.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>The main story: chapters in its first two parts, the chapters of five heroes in the third, worlds in the fourth.</summary>
public sealed class PanelMainStory : EpisodePage
{
    /// <summary>
    /// The first two parts share one array of chapters. Indexes 0 to 9 are the first part, and
    /// index 12 is chapter 3 of the second.
    /// </summary>
    const int FirstOfPart2 = 10;
    const string EmblemTexName = "Scenario_ornament_veylorn", V4EmblemTexName = "Scenario_ornament_06";

    /// <summary>The quest it opens on; -1 for none.</summary>
    public static int _targetQuestID = -1;

    /// <summary>The part, 1 to 4; -1 while none is chosen.</summary>
    public static int _targetMainStory = -1;

    [Ui] Label _txtMainNo, _txtEpisode, _labelStory;
    [Ui] SceneObject _chapterLabel, _nullStory;
    [Ui] ScrollView _draggablePanelStory;

    /// <summary>The first of each belongs to the lists of quests, the second to those before them.</summary>
    [Ui] SceneObject[] _nullStorySwitch;
    [Ui] Sprite[] _heroEmblem;
    [Ui] Picture _partPicture;

    /// <summary>
    /// Runs from 1 to 5, with -1 while no hero is chosen.
    /// </summary>
    int _targetHeroType = -1;

    /// <summary>For each row of a hero's chapter, the quests that tell it.</summary>
    List<int[]> _v3MainQuestIdList = [];

    protected override int TargetQuestID { get => _targetQuestID; set => _targetQuestID = value; }
    protected override EpisodeInfo? Episode => Episodes.ElementAtOrDefault(_targetEpisodeIdx);
    protected override PanelScenario.ScenarioType Category => PanelScenario.ScenarioType.MainStory;

    /// <summary>
    /// _targetEpisodeIdx is a position in this array, so the third part must be sorted the same way
    /// each time. Missing data gives an empty array.
    /// </summary>
    EpisodeInfo[] Episodes => _targetMainStory switch
    {
        3 => DataManager.episode.getV3MainEpisode(_targetHeroType)?.OrderBy(chapter => chapter.story).ToArray(),
        4 => DataManager.episode.getV4MainEpisode(),
        _ => DataManager.episode.getMainEpisode(),
    } ?? [];

    public static bool IsClearedRouteQuest(QuestDigest quest) => quest.isRouteQuest && quest.isLastChapter();

    public override void SetScenarioPage()
    {
        // A marked quest overrides the chosen episode. If it has no description the index becomes
        // -1, and no episode is open.
        if (_targetQuestID >= 1)
            _targetEpisodeIdx = DataManager.episode.getEpisodeDesc(_targetQuestID)?.index ?? -1;
        // Needs the episode index from above. Index 10 gives part 2, and -1 gives part 1; parts 3
        // and 4 are not inferred here and must be set beforehand.
        if (_targetMainStory < 1)
            _targetMainStory = _targetEpisodeIdx < FirstOfPart2 ? 1 : 2;
        // An open episode wins. Only without one does the third part ask for a hero.
        _type = Episode is not null ? MenuType.SelectQuest : _targetMainStory == 3 && _targetHeroType < 1 ? MenuType.SelectHero : MenuType.SelectEpisode;

        var hasHero = _targetMainStory == 3 && _type != MenuType.SelectHero;
        _txtMainNo.Text = hasHero ? daQuest.GetHeroStory(_targetHeroType, false) : $"第{_targetMainStory}部主線故事";
        _heroEmblem[0].SpriteName = _heroEmblem[1].SpriteName =
            hasHero ? $"Scenario_ornament_{_targetHeroType:D2}" : _targetMainStory == 4 ? V4EmblemTexName : EmblemTexName;
        _partPicture.ShowBuiltIn($"Book/book_part_{_targetMainStory}");
        (_chapterLabel.Active, _nullStory.Active, _targetQuestIdx) = (_type == MenuType.SelectQuest, false, -1);
        // The default for every list; ListChapterQuests sets it again according to whether the
        // chapter is cleared.
        _panelScenario.SetPageType(true);
        _list.Begin();
        switch (_type, _targetMainStory)
        {
            case (MenuType.SelectHero, _): ListHeroes(); break;
            case (MenuType.SelectEpisode, 4): ListWorlds(); break;
            case (MenuType.SelectEpisode, _): ListChapters(); break;
            case (_, 3): ListStories((V3EpisodeInfo)Episode!); break;
            case (_, 4): ListWorldQuests(Episode!); break;
            default: ListChapterQuests(Episode!); break;
        }
        (_nullStorySwitch[0].Active, _nullStorySwitch[1].Active) = (_chapterLabel.Active && !_nullStory.Active, !_chapterLabel.Active);
        _panelScenario.SetCategory(Category);
    }

    public override void SelectMenu(SceneObject cell)
    {
        var row = cell.Get<MainMenuItem>()!;
        LastMenuType = _type;
        if (_type == MenuType.SelectEpisode)
            OpenEpisode(row);
        else if (_type == MenuType.SelectHero)
        {
            Sfx.Play("SE_TOUCH");
            // The old chapter and quest belong to another hero, so they are dropped before the new
            // hero's chapters are shown.
            _targetEpisodeIdx = -1;
            _targetHeroType = row.HeroId;
            _targetQuestID = -1;
            _type = MenuType.SelectEpisode;
            _lastEpisodeScrollVal = 0;
            _panelScenario.ChangeScenario(Category);
        }
        else if (row.IsDramaPlayable())
            Replay(row);
    }

    /// <summary>
    /// In the third part the steps are quests, chapters, heroes; in the others, quests and then
    /// chapters or worlds. At the topmost list the state is reset without a ChangeScenario call.
    /// </summary>
    public override bool Back()
    {
        // Must be read before ResetPanel, which sets the type to SelectEpisode.
        LastMenuType = _type;
        ResetPanel();
        // Coming back from quests keeps the hero and the scroll value, so the chapter list can
        // return to where it was.
        if (LastMenuType != MenuType.SelectQuest)
            (_lastEpisodeScrollVal, _targetHeroType) = (0, -1);
        if (LastMenuType != MenuType.SelectQuest && _targetMainStory == 3)
            _type = MenuType.SelectHero;
        if (LastMenuType == MenuType.SelectQuest || LastMenuType == MenuType.SelectEpisode && _targetMainStory == 3)
            _panelScenario.ChangeScenario(Category);
        return true;
    }

    void Replay(MainMenuItem row)
    {
        Sfx.Play("SE_FIX");
        _targetQuestID = row.GetQuestID();
        // A row in the third part can stand for several quests. Its index finds them, so the rows
        // must keep the order of _v3MainQuestIdList.
        if (_targetMainStory == 3)
            _panelScenario.PlayV3MainDrama(_v3MainQuestIdList[row.GetIndex()]);
        else
            _panelScenario.PlayQuestDrama(_targetQuestID);
        foreach (var other in _list.Items.Cast<MainMenuItem>())
            other.SetPlayingDramaFrame(other == row);
    }

    MainMenuItem AddRow() => _list.Add<MainMenuItem>(this);

    void ListHeroes()
    {
        // Heroes count from 1, but rows from 0.
        for (var hero = 1; hero <= 5; hero++)
            AddRow().SetHero(hero - 1, hero, DataManager.quest.IsHeroRelease(hero) ? MenuState.Active : MenuState.Disable);
        _list.Finish();
    }

    void ListWorlds()
    {
        foreach (var (index, world) in Episodes.Index())
            AddRow().SetV4World(index, world.name, MenuState.Active);
        _list.Finish();
    }

    void ListChapters()
    {
        // The current chapter is the one where the next quest lies, or -1 when there is none to
        // point at, and then no chapter is held back.
        var chapters = Episodes;
        var current = _targetMainStory == 3
            ? NextOfHero() is { } next ? Array.FindIndex(chapters, chapter => ((V3EpisodeInfo)chapter).story == next.Story) : -1
            : ChapterOf(DataManager.quest.nextMainQuest) ?? -1;
        // With 15 chapters and current 12, the first part lists 0 to 9 and the second 10 to 12,
        // the last of them marked as current. The inner limit matters when current lies past the
        // last chapter.
        var end = Math.Min(_targetMainStory == 1 ? FirstOfPart2 : int.MaxValue, current < 0 ? chapters.Length : Math.Min(current + 1, chapters.Length));
        for (var i = _targetMainStory == 2 ? FirstOfPart2 : 0; i < end; i++)
            // The second part begins at a fixed place, so a shorter first part leaves blank chapters before it.
            if (chapters[i].quest is { Length: > 0 })
                AddRow().SetEpisode(i, WithoutPart(chapters[i].name), i == current ? MenuState.Current : MenuState.Active);
        _list.Finish(_lastEpisodeScrollVal);
    }

    /// <summary>The page's heading names the part already.</summary>
    static string? WithoutPart(string? name) => name?.Replace("第１部", "").Replace("第２部", "");

    void ListChapterQuests(EpisodeInfo chapter)
    {
        var number = _targetEpisodeIdx >= FirstOfPart2 ? _targetEpisodeIdx - FirstOfPart2 + 1 : _targetEpisodeIdx + 1;
        _txtEpisode.Text = $"第{number}章";
        // This also sets _targetQuestIdx. With a marked quest the result is false, so the
        // chapter's closing text stays hidden while that quest's effect is shown.
        var isCleared = ListQuests(chapter, DataManager.quest.nextMainQuest);
        _panelScenario.SetPageType(isCleared);
        _labelStory.Text = DataManager.story.GetText(_targetMainStory, number);
        _nullStory.Active = isCleared && _labelStory.Text != "";
        // The text has just changed, so the bounds are renewed before the view goes back to its
        // start.
        _draggablePanelStory.InvalidateBounds();
        _draggablePanelStory.ResetPosition();
    }

    void ListWorldQuests(EpisodeInfo world)
    {
        _txtEpisode.Text = world.name ?? "";
        // The first unfinished quest is the current one. When none is left, int.MaxValue makes
        // every row active.
        var current = Array.FindIndex(world.quest ?? [], id => !DataManager.quest.IsFinishedQuest(id));
        AddQuests(world, current < 0 ? int.MaxValue : current, showLocked: false);
    }

    /// <returns>The whole chapter lies behind the player.</returns>
    bool ListQuests(EpisodeInfo chapter, QuestDigest? next)
    {
        // If the next quest has no chapter, every chapter counts as cleared.
        var isCleared = _targetEpisodeIdx < (ChapterOf(next) ?? int.MaxValue);
        // Reached only when ChapterOf found a place, so the next quest and its description exist.
        // A cleared route quest remains the next quest, so one is added to step past it.
        var current = isCleared ? int.MaxValue : DataManager.episode.getEpisodeDesc(next!.quest_id)!.step + (IsClearedRouteQuest(next) ? 1 : 0);
        AddQuests(chapter, current, showLocked: true);
        return isCleared && _targetQuestIdx < 0;
    }

    /// <summary>
    /// Quests before current are active, current itself is marked and later ones are locked. With
    /// five quests, the third marked and current 3, current drops to 2. In a cleared chapter
    /// int.MaxValue is first cut to 5 and then becomes 4.
    /// </summary>
    void AddQuests(EpisodeInfo episode, int current, bool showLocked)
    {
        var quests = episode.quest ?? [];
        _targetQuestIdx = Array.IndexOf(quests, _targetQuestID);
        // The quest after the cleared one stays locked, so that the player sees it open.
        if (_targetQuestIdx >= 0 && current > _targetQuestIdx)
            current = Math.Min(current, quests.Length) - 1;
        // Without locked rows the list ends at the current quest.
        for (var i = 0; i < quests.Length && (showLocked || i <= current); i++)
            AddRow().SetQuest(i, quests[i], StateAt(i, current));
        // Reads _targetQuestIdx, so the marked row must be known by now.
        FinishQuestList();
    }

    void ListStories(V3EpisodeInfo chapter)
    {
        _txtEpisode.Text = $"第{chapter.story}章";
        // Quests without a digest and those outside the main line are left out. The rest form one
        // row per episode: episodes 1, 1, 2 give two rows, the first with two quests.
        _v3MainQuestIdList =
        [
            .. (chapter.quest ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>().Where(quest => quest.IsV3MainQuest())
                .GroupBy(quest => quest.episode, (_, quests) => quests.Select(quest => quest.quest_id).ToArray()),
        ];
        // An episode is done only when all its quests are finished.
        var current = _v3MainQuestIdList.FindIndex(static quests => !quests.All(DataManager.quest.IsFinishedQuest));
        if (current < 0)
            current = _v3MainQuestIdList.Count;
        // Episodes after the current one are not listed. If all four are done, current is 4 and
        // the four rows are all active.
        foreach (var (index, quests) in _v3MainQuestIdList.Take(current + 1).Index())
        {
            AddRow().SetQuest(index, quests[0], StateAt(index, current));
            // The row is given the first quest's id, so that id is the one that marks it.
            if (quests[0] == _targetQuestID)
                _targetQuestIdx = index;
        }
        FinishQuestList();
    }

    /// <summary>The chapter that the player is in. A road quest stays the next quest after it is won.</summary>
    static int? ChapterOf(QuestDigest? next) => next is not null && DataManager.episode.getEpisodeDesc(next.quest_id) is { } place
        ? place.index + (next.quest_id != _targetQuestID && IsClearedRouteQuest(next) && DataManager.episode.isLastEpisode(next.quest_id) ? 1 : 0)
        : null;

    /// <summary>Where the hero's story goes on; nowhere once it is complete.</summary>
    (int Story, int Episode)? NextOfHero()
    {
        // Completion is tested first. Then an unfinished newest quest decides, and after it the
        // next one due to be delivered. Null makes ListChapters show all the chapters with none as
        // current.
        if (DataManager.quest.V3MainConstantData.IsMainStoryComplete(_targetHeroType))
            return null;
        if (DataManager.quest.GetNewestV3MainQuest(_targetHeroType) is { } newest && !newest.IsV3Finished())
            return (newest.story, newest.episode);
        return DataManager.questTree.masterData.GetNextDeliverData(_targetHeroType) is { } coming ? (coming.story, coming.episode) : null;
    }
}
