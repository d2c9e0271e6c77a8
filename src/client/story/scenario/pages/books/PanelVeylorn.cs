using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>The record of past cover events or mop-ups, with the dramas before and after their quests.</summary>
public sealed class PanelVeylorn() : EventRecordPage("踏破型活動", BOOK_TYPE.COVER, Traits.NewestFirst | Traits.ByYear)
{
    /// <summary>An event on whose dramas the page opens; -1 for none.</summary>
    public static int _targetEventID = -1;

    /// <summary>Set by the template.</summary>
    public bool _isMopup;

    protected override string Title => _isMopup ? "大狩獵戰活動" : base.Title;
    protected override BOOK_TYPE BookType => _isMopup ? BOOK_TYPE.MOPUP : base.BookType;

    public override void ResetPanel()
    {
        base.ResetPanel();
        // The page of mop-ups is put away on the way to an event that was asked for.
        if (!_isMopup)
            _targetEventID = -1;
    }

    /// <summary>A running event may be asked for before its book is out.</summary>
    protected override int? ChosenBook => _targetEventID >= 0 ? _targetEventID : base.ChosenBook;

    public override void SetScenarioPage()
    {
        base.SetScenarioPage();
        _targetEventID = -1;
    }

    protected override void AddBook(int index, BookData book) => _list.Add<CampMenuItem>(this).SetEvent(index, book, MenuState.Active);

    protected override void CreateQuestList(BookData book)
    {
        var (entries, isTimed) = (book.quest_list ?? [], book.release_type == BookData.ReleaseType.Timer);
        var begun = StateOf(isTimed || entries.Any(static entry => entry.IsCleared()));
        if (book.is_prologue)
            Row().SetCoverResult(isPrologue: true, isOp: false, begun);
        Row().SetCoverResult(isPrologue: false, isOp: true, begun);
        foreach (var (index, entry) in entries.Index())
            Row().SetQuest(index, entry, StateOf(isTimed || entry.IsCleared()));
        Row().SetCoverResult(isPrologue: false, isOp: false, StateOf(isTimed || entries.All(static entry => entry.IsCleared())));
        CreateEventDigest(book);

        CampMenuItem Row() => _list.Add<CampMenuItem>(this);
    }

    void CreateEventDigest(BookData book)
    {
        var result = DataManager.cover.result?.FirstOrDefault(past => past.cover_id == book.id);
        SetResult(result);
        var hasClosing = result?.text is { Length: > 0 };
        _digest.SetStoryDigest(hasClosing ? result!.text : book.desc, namesHero: hasClosing);
    }

    protected override void SelectQuest(StoryMenuItem row)
    {
        if (row.GetIndex() >= 0)
        {
            base.SelectQuest(row);
            return;
        }
        Sfx.Play("SE_FIX");
        _panelScenario.PlayEventDrama(((CampMenuItem)row).GetMenuLabel(), Book!.id, mode: row.GetBookidData().id);
    }
}
