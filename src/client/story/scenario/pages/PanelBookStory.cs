/*
 * Shows either the list of books of one kind or the dramas of the book that is open, on the same
 * rows. SetScenarioPage rebuilds everything: it loads and sorts _books, lets ChooseBook pick one,
 * and derives _type from whether Book is null. SelectMenu and Back only change
 * _targetEpisodeIndex, _type and the scroll value, then ask the viewer to change to the same
 * PageType. Subclasses replace single steps, such as the choice of book or the making of rows.
 */
using static Veylorn.PanelScenario;
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>A page that lists the books of one kind from the book table, then the dramas of one. The kinds differ by a row of <see cref="Kinds"/>.</summary>
public class PanelBookStory : PanelScenarioBase
{
    [Flags]
    enum Traits
    {
        None = 0, Numbered = 1, NewestFirst = 2, YearLabels = 4,

        /// <summary>What the player has not cleared is not even listed.</summary>
        Secret = 8,

        /// <summary>A single book opens at once.</summary>
        Shortcut = 16,
    }

    /// <summary>
    /// Looked up by PageType without a fallback, so a page type with no row here throws as soon as
    /// its traits or books are asked for.
    /// </summary>
    static readonly Dictionary<ScenarioType, (string Title, BOOK_TYPE Books, Traits Traits)> Kinds = new()
    {
        [ScenarioType.TrajectoryStory] = ("絆之軌跡", BOOK_TYPE.TRAJECTORY, Traits.Numbered),
        [ScenarioType.PastStory] = ("傳承篇", BOOK_TYPE.PAST, Traits.Numbered),
        [ScenarioType.GrandSagaStory] = (daQuest.GrandSagaName, BOOK_TYPE.GRANDSAGA, Traits.Numbered),
        [ScenarioType.SecretStory] = (daQuest.SecretQuestName, BOOK_TYPE.SECRET, Traits.Secret),
        [ScenarioType.MiraEpisodeStory] = (daQuest.MiraEpisodeName, BOOK_TYPE.MIRAEPISODE, Traits.Numbered),
        [ScenarioType.UniverseStory] = (daQuest.UniverseQuestName, BOOK_TYPE.UNIVERSE, Traits.Secret | Traits.Shortcut),
        [ScenarioType.DuelGateStory] = ("鬥爭之門", BOOK_TYPE.DUELGATE, Traits.Secret | Traits.Shortcut),
        [ScenarioType.Event] = ("活動任務", BOOK_TYPE.EVENT, Traits.NewestFirst | Traits.YearLabels),
        [ScenarioType.Collaboration] = ("合作任務", BOOK_TYPE.COLLABO, Traits.NewestFirst),
        [ScenarioType.Free] = ("自由任務", BOOK_TYPE.FREE, Traits.None),
        [ScenarioType.Veylorn] = ("踏破型活動", BOOK_TYPE.COVER, Traits.NewestFirst),
        [ScenarioType.MopUp] = ("大狩獵戰活動", BOOK_TYPE.MOPUP, Traits.NewestFirst),
        [ScenarioType.NewRaid] = ("脅敵襲來活動", BOOK_TYPE.NEW_RAID, Traits.NewestFirst | Traits.YearLabels),
    };

    [Ui] protected StoryMenuList _list;
    [Ui] protected Label _titleLabel;
    [Ui(Optional = true)] Label? _digestLabel;
    [Ui(Optional = true)] ScrollView? _digestScrollView;

    protected BookData[] _books = [];
    protected int _targetEpisodeIndex = -1;
    /// <summary>
    /// Taken when a book is tapped, so that the way back finds the list where it was left; zeroed
    /// when Back is called on the list itself.
    /// </summary>
    float _lastEpisodeScrollVal;

    /// <summary>
    /// Null for -1 and for an index past the end, which is how the page knows that no book is open.
    /// </summary>
    protected BookData? Book => _books.ElementAtOrDefault(_targetEpisodeIndex);

    bool Has(Traits trait) => Kinds[PageType].Traits.HasFlag(trait);
    bool IsOnlyBook => Has(Traits.Shortcut) && _books.Length == 1;

    protected static string Unescape(string? text) => text?.Replace("\\n", "\n") ?? "";

    public override void SetScenarioPage()
    {
        var listed = (DataManager.booklist.GetBookList(Kinds[PageType].Books)?.list ?? []).Where(IsListed);
        // Negating the id turns the order round: books 3, 5 and 7 are listed as 7, 5, 3.
        _books = [.. listed.OrderBy(book => Has(Traits.NewestFirst) ? -book.id : book.id)];
        // Has to follow the filling of _books, into which the index points, and to precede _type,
        // which HideLeftPages reads further down.
        ChooseBook();
        _type = Book is null ? MenuType.SelectEpisode : MenuType.SelectQuest;
        _panelScenario.SetPageType(true);
        HideLeftPages(false);
        _list.Begin();
        if (Book is { } book)
        {
            _panelScenario.HideCategory();
            _titleLabel.Text = Unescape(book.title);
            CreateQuestList(book);
        }
        else
            CreateEpisodeList();
        _list.Finish(Book is null ? _lastEpisodeScrollVal : 0);
    }

    protected virtual bool IsListed(BookData book) => book.IsReleased(DataManager.getServerTime()) && (!Has(Traits.Secret) || book.IsCleared());

    /// <summary>For a page that opens on a book without a tap.</summary>
    protected virtual void ChooseBook()
    {
        if (IsOnlyBook)
            _targetEpisodeIndex = 0;
    }

    void CreateEpisodeList()
    {
        _panelScenario.SetCategory(PageType, Kinds[PageType].Title);
        if (Has(Traits.Shortcut))
            _panelScenario.SetCenterIcon($"Scenario_ornament_{(int)PageType:D2}");
        // Index() comes before the grouping, so each row carries its position in _books and not in
        // its year; SelectMenu takes that number back as _targetEpisodeIndex. Without YearLabels
        // the key is 0 for all books, which makes one group in the order of _books.
        foreach (var year in _books.Index().GroupBy(book => Has(Traits.YearLabels) ? book.Item.GetReleaseYear() : 0).OrderByDescending(static year => year.Key))
        {
            if (Has(Traits.YearLabels))
                _list.AddLabel($"{year.Key}");
            foreach (var (index, book) in year)
                AddBook(index, book);
        }
    }

    protected virtual void AddBook(int index, BookData book) => _list.Add<MainMenuItem>(this).SetEpisode(index, book, MenuState.Active);

    protected virtual void CreateQuestList(BookData book)
    {
        SetDigest(book.desc);
        var isTimed = book.release_type == BookData.ReleaseType.Timer;
        // Kinds without Secret list all entries. With Secret, a timed book still lists all of them
        // unless the kind is also a Shortcut; otherwise only cleared ones remain.
        var entries = (book.quest_list ?? []).Where(entry => !Has(Traits.Secret) || isTimed && !Has(Traits.Shortcut) || entry.IsCleared());
        // Numbers are given before the sort and so follow quest_list, while the index counts the
        // sorted rows. Entries of a timed book are open without being cleared and get no number.
        foreach (var (index, (entry, number)) in Numbered(entries, Has(Traits.Numbered) && !isTimed).OrderBy(static row => row.Entry.sort_id).Index())
            _list.Add<MainMenuItem>(this).SetQuest(index, entry, StateOf(isTimed || entry.IsCleared()), ButtonActiveState.ActiveAndCurrent, number);
    }

    protected static MenuState StateOf(bool isOpen) => isOpen ? MenuState.Active : MenuState.Disable;

    /// <summary>Special dramas stand between the episodes without a number.</summary>
    protected static List<(BookidData Entry, int Number)> Numbered(IEnumerable<BookidData> entries, bool counts)
    {
        // A normal, a special and another normal drama get 1, -1 and 2: the special one does not
        // use up a number.
        var number = 0;
        return [.. entries.Select(entry => (entry, counts && !entry.is_spdrama ? ++number : -1))];
    }

    protected void SetDigest(string? text)
    {
        // The hero's name goes in after unescaping. Both fields are optional, and a page without
        // them skips this.
        _digestLabel?.Text = Unescape(text).Replace(DramaText.HeroMark, DramaText.HeroName());
        _digestScrollView?.ResetPosition();
    }

    public override void SelectMenu(SceneObject cell)
    {
        var row = cell.Get<StoryMenuItem>()!;
        if (_type == MenuType.SelectQuest)
        {
            SelectQuest(row);
            return;
        }
        // The scroll value has to be read here, while the rows are still those of the book list.
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        (_targetEpisodeIndex, _type, _lastEpisodeScrollVal) = (row.GetIndex(), MenuType.SelectQuest, _list.ScrollValue);
        _panelScenario.ChangeScenario(PageType);
    }

    protected virtual void SelectQuest(StoryMenuItem row)
    {
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        _panelScenario.PlayBookDrama(row.GetBookidData());
    }

    /// <summary>
    /// A lone book that opened by itself counts as the book list, since there is no list to go back
    /// to; Back therefore leaves its dramas without building the page again.
    /// </summary>
    public override MenuType GetMenuType() => IsOnlyBook ? MenuType.SelectEpisode : _type;
    /// <summary>
    /// The left pages tell about an open book, so they stay hidden on the book list even when a
    /// caller asks to show them.
    /// </summary>
    public override void HideLeftPages(bool hide) => base.HideLeftPages(hide || _type == MenuType.SelectEpisode);
    public override void HideScrollBar() => _list.HideScrollBar();
    public override void ResetPanel() => (_type, _targetEpisodeIndex) = (MenuType.SelectEpisode, -1);

    public override bool Back()
    {
        // Asked before ResetPanel, which overwrites the _type that the answer comes from.
        var from = GetMenuType();
        ResetPanel();
        if (from == MenuType.SelectQuest)
            _panelScenario.ChangeScenario(PageType);
        else
            _lastEpisodeScrollVal = 0;
        return true;
    }
}
