/*
 * Lists areas as books and their free quests as selectable rows, with the place of the chosen
 * quest on the left page. _selected holds the row of the first tap: SelectQuest marks it and shows
 * its place, and a second tap on it plays the drama if the row is Active. OnClickGo leads to the
 * quest itself, through a button shown only for rows in the Current state.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>The free quests by area. A first tap tells where one is played, a second reads it again.</summary>
public sealed class PanelFree() : PanelBookStory("自由任務", BOOK_TYPE.FREE, Traits.None)
{
    [Ui] SceneObject _nullPlace, _goButton;
    [Ui] Label _txtQuestPlace;

    StoryMenuItem? _selected;

    QuestDigest? Quest => _selected is null ? null : DataManager.quest.findDigest(_selected.GetQuestID());

    /// <summary>A book with a negative id belongs to no area.</summary>
    protected override bool IsListed(BookData book) => book.id < 0 || DataManager.map.getAreaInfo(book.id) is { enable: true } area
        && (!area.isCapped() || area.open >= 0 && area.open <= DataManager.getServerTime() && DataManager.user.player?.lv >= area.rank);

    protected override void CreateQuestList(BookData book)
    {
        // The rows are used again for other quests, so a selection kept from before would point at
        // the wrong one.
        _selected = null;
        _digest.SetStoryDigest(book.desc, namesHero: true);
        var counts = book.id < 0;
        foreach (var (index, (entry, number)) in Numbered(book.quest_list ?? [], counts).Index())
            _list.Add<MainMenuItem>(this, isSelectableItem: true)
                .SetQuest(index, entry, StateOf(book, entry), counts ? ButtonActiveState.ActiveAndCurrent : ButtonActiveState.All, number);
    }

    /// <summary>
    /// Timed books go by release time alone. Otherwise a cleared entry can be read, one that can be
    /// reached and played now is Current, and the rest are disabled.
    /// </summary>
    static MenuState StateOf(BookData book, BookidData entry) =>
        book.release_type == BookData.ReleaseType.Timer ? StateOf(DataManager.getServerTime() >= book.release_time)
        : entry.IsCleared() ? MenuState.Active
        : DataManager.quest.findDigest(entry.quest_id) is { } quest && CanGoTo(quest) && DataManager.quest.getDigestProgress(quest.quest_id)?.isTimeExecutable == true
            ? MenuState.Current : MenuState.Disable;

    protected override void SelectQuest(StoryMenuItem row)
    {
        if (row == _selected)
        {
            if (row.GetMenuState() == MenuState.Active)
                base.SelectQuest(row);
            return;
        }
        Sfx.Play("SE_TOUCH");
        // Unmarks the former row before _selected moves on, since Quest and the place text below
        // read the new one.
        _selected?.SetActiveBase(false);
        (_selected = row).SetActiveBase(true);
        // A special drama is played nowhere.
        HideLeftPages(Quest is null);
        (_nullPlace.Active, _goButton.Active) = (Quest is not null, row.GetMenuState() == MenuState.Current);
        _digest.SetStoryDigest("", namesHero: true);
        _txtQuestPlace.Text = Quest is { } quest ? GetPlaceName(quest) : "";
    }

    /// <summary>
    /// Hides the place on either value of hide, so a caller that wants it seen must switch it on
    /// afterwards, as SelectQuest does.
    /// </summary>
    public override void HideLeftPages(bool hide)
    {
        base.HideLeftPages(hide);
        _nullPlace.Active = false;
    }

    public void OnClickGo() => GoTo(Quest);
}
