/*
 * Gives the book pages their common course, with title, book type and traits handed in by each
 * subclass. SetScenarioPage notes which book is chosen, reloads and sorts _books, finds that book
 * again by id and then builds either the book list or its dramas. A tap on a row goes through
 * SelectMenu, which opens a book by storing its index and asking for the same PageType again, or
 * plays a drama through SelectQuest. Back undoes the choice of a book.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>A page that lists the books of one kind from the book table, then the dramas of one.</summary>
public abstract class PanelBookStory(string title, BOOK_TYPE bookType, PanelBookStory.Traits traits) : PanelScenarioBase
{
    [Flags]
    public enum Traits
    {
        None = 0, Numbered = 1, NewestFirst = 2, YearLabels = 4,

        /// <summary>What the player has not cleared is not even listed.</summary>
        Secret = 8,

        /// <summary>A single book opens at once.</summary>
        Shortcut = 16,

        /// <summary>The latest year comes first, as it does under <see cref="YearLabels"/>.</summary>
        ByYear = 32,

        /// <summary>The dramas stand as they were sent, whatever their ranks.</summary>
        AsSent = 64,
    }

    [Ui] protected StoryMenuList _list;
    [Ui] protected BookDigest _digest;

    /// <summary>What this kind of story is about; seen until a book is chosen.</summary>
    [Ui] SceneObject _nullCategory;

    protected BookData[] _books = [];
    protected int _targetEpisodeIndex = -1;
    float _lastEpisodeScrollVal;

    protected virtual string Title => title;
    protected virtual BOOK_TYPE BookType => bookType;
    /// <summary>The id of the book that is open or about to be opened, also of one that the list doesn't show.</summary>
    protected virtual int? ChosenBook => Book?.id;

    protected BookData? Book => _books.ElementAtOrDefault(_targetEpisodeIndex);

    bool Has(Traits trait) => traits.HasFlag(trait);
    bool IsOnlyBook => Has(Traits.Shortcut) && _books.Length == 1;

    public override void SetScenarioPage()
    {
        // Must be read before _books is replaced, because Book looks up the old index in the old
        // array.
        var chosen = ChosenBook;
        // The chosen book stays in even if IsListed refuses it; with none chosen the comparison
        // with null is false and IsListed alone decides.
        var listed = (DataManager.booklist.GetBookList(BookType)?.list ?? []).Where(book => book.id == chosen || IsListed(book));
        _books = [.. listed.OrderBy(book => Has(Traits.NewestFirst) ? -book.id : book.id)];
        // Others may have been released since the list was shown.
        _targetEpisodeIndex = Array.FindIndex(_books, book => book.id == chosen);
        // With book 5 open at index 0 and the newest first, the release of book 6 moves it to
        // index 1, and the search by id follows it. A book no longer in the table gives -1, and
        // the page falls back to the list.
        if (IsOnlyBook)
            _targetEpisodeIndex = 0;
        _type = Book is null ? MenuType.SelectEpisode : MenuType.SelectQuest;
        _panelScenario.SetPageType(true);
        // Reads _type, so it can only be called once that is set.
        HideLeftPages(false);
        _nullCategory.Active = Book is null;
        _list.Begin();
        if (Book is { } book)
        {
            _panelScenario.HideCategory();
            _digest.SetTitle(book.title);
            CreateQuestList(book);
        }
        else
            CreateEpisodeList();
        _list.Finish(Book is null ? _lastEpisodeScrollVal : 0);
    }

    protected virtual bool IsListed(BookData book) => book.IsReleased(DataManager.getServerTime()) && (!Has(Traits.Secret) || book.IsCleared());

    void CreateEpisodeList()
    {
        _panelScenario.SetCategory(PageType, Title);
        if (Has(Traits.Shortcut))
            _panelScenario.SetCenterIcon($"Scenario_ornament_{(int)PageType:D2}");
        // Either trait groups the books by year, but only YearLabels also puts a heading over each
        // group.
        var isByYear = Has(Traits.ByYear) || Has(Traits.YearLabels);
        // The index is taken before grouping and stays the position in _books, which SelectMenu
        // stores when the row is tapped.
        foreach (var year in _books.Index().GroupBy(book => isByYear ? book.Item.GetReleaseYear() : 0).OrderByDescending(static year => year.Key))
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
        _digest.SetStoryDigest(book.desc, namesHero: true);
        var isTimed = book.release_type == BookData.ReleaseType.Timer;
        // && binds before ||: a kind without Secret lists everything, a timed book of a Secret
        // kind does too unless the kind has Shortcut, and the rest list only what is cleared.
        var entries = (book.quest_list ?? []).Where(entry => !Has(Traits.Secret) || isTimed && !Has(Traits.Shortcut) || entry.IsCleared());
        // Numbered in the order of quest_list, before sorting, so a number belongs to the drama
        // and not to its place on the page.
        var rows = Numbered(entries, Has(Traits.Numbered) && !isTimed);
        // With AsSent all keys are equal, and as OrderBy is stable the entries keep their order;
        // otherwise quest_id settles equal sort_ids.
        foreach (var (index, (entry, number)) in rows.OrderBy(row => Has(Traits.AsSent) ? default : (row.Entry.sort_id, row.Entry.quest_id)).Index())
            _list.Add<MainMenuItem>(this).SetQuest(index, entry, StateOf(isTimed || entry.IsCleared()), ButtonActiveState.ActiveAndCurrent, number);
    }

    protected static MenuState StateOf(bool isOpen) => isOpen ? MenuState.Active : MenuState.Disable;

    /// <summary>Special dramas stand between the episodes without a number.</summary>
    protected static List<(BookidData Entry, int Number)> Numbered(IEnumerable<BookidData> entries, bool counts)
    {
        var (numbered, last) = (new List<(BookidData, int)>(), 0);
        foreach (var entry in entries)
        {
            var hasNumber = counts && !entry.is_spdrama;
            // Only entries that show a number advance the count, so a special drama between two
            // normal ones leaves them 1 and 2.
            if (hasNumber)
                last++;
            numbered.Add((entry, hasNumber ? last : -1));
        }
        return numbered;
    }

    public override void SelectMenu(SceneObject cell)
    {
        var row = cell.Get<StoryMenuItem>()!;
        if (_type == MenuType.SelectQuest)
        {
            SelectQuest(row);
            return;
        }
        // Touches the list's scroll value while it still belongs to the books; SetScenarioPage
        // hands it to Finish when the list returns.
        Sfx.Play("SE_TOUCH");
        (_targetEpisodeIndex, _type, _lastEpisodeScrollVal) = (row.GetIndex(), MenuType.SelectQuest, _list.ScrollValue);
        _panelScenario.ChangeScenario(PageType);
    }

    protected virtual void SelectQuest(StoryMenuItem row)
    {
        Sfx.Play("SE_FIX");
        _panelScenario.PlayBookDrama(row.GetBookidData());
    }

    /// <summary>
    /// A lone book opened by its Shortcut reports the book list, so Back treats its dramas as the
    /// outermost level and does not rebuild the page, which would only open it again.
    /// </summary>
    public override MenuType GetMenuType() => IsOnlyBook ? MenuType.SelectEpisode : _type;
    public override void HideLeftPages(bool hide) => base.HideLeftPages(hide || _type == MenuType.SelectEpisode);
    public override void HideScrollBar() => _list.HideScrollBar();
    public override void ResetPanel() => (_type, _targetEpisodeIndex) = (MenuType.SelectEpisode, -1);

    public override bool Back()
    {
        var from = GetMenuType();
        ResetPanel();
        // From the dramas the list is built again at its old scroll position; from the list itself
        // that position is forgotten.
        if (from == MenuType.SelectQuest)
            _panelScenario.ChangeScenario(PageType);
        else
            _lastEpisodeScrollVal = 0;
        return true;
    }
}
