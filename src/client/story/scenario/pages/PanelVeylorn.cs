/*
 * Adapts the book page to past events whose results are on record. ChooseBook can open an event
 * named in advance through _targetEventID, and CreateQuestList adds rows for prologue, opening and
 * ending round the dramas, except for raids. CreateEventDigest then fills in points, rank and
 * closing text, and SelectQuest tells the added rows from the dramas by their index.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>The record of past cover events, mop-ups or raids: how the player did in each, and its dramas.</summary>
public sealed class PanelVeylorn : PanelBookStory
{
    /// <summary>An event on whose dramas the page opens; -1 for none.</summary>
    public static int _targetEventID = -1;

    [Ui] SceneObject _nullRankBox;
    [Ui] Label _txtResult;

    bool IsRaids => PageType == PanelScenario.ScenarioType.NewRaid;

    protected override void ChooseBook()
    {
        if (_targetEventID >= 0 && !IsRaids)
            _targetEpisodeIndex = Array.FindIndex(_books, static book => book.id == _targetEventID);
        // Used up at once, so that later rebuilds keep the book the player taps.
        _targetEventID = -1;
    }

    protected override void AddBook(int index, BookData book) => _list.Add<CampMenuItem>(this).SetEvent(index, book, MenuState.Active);

    protected override void CreateQuestList(BookData book)
    {
        var (entries, isTimed) = (book.quest_list ?? [], book.release_type == BookData.ReleaseType.Timer);
        // One cleared drama is enough to open the prologue and the opening; the ending waits for
        // all of them, and a timed book opens everything.
        var begun = StateOf(isTimed || entries.Any(static entry => entry.IsCleared()));
        if (!IsRaids && book.is_prologue)
            Row().SetCoverResult(isPrologue: true, isOp: false, begun);
        if (!IsRaids)
            Row().SetCoverResult(isPrologue: false, isOp: true, begun);
        foreach (var (index, entry) in entries.Index())
            Row().SetQuest(index, entry, StateOf(isTimed || entry.IsCleared()));
        if (!IsRaids)
            Row().SetCoverResult(isPrologue: false, isOp: false, StateOf(isTimed || entries.All(static entry => entry.IsCleared())));
        CreateEventDigest(book);

        CampMenuItem Row() => _list.Add<CampMenuItem>(this);
    }

    void CreateEventDigest(BookData book)
    {
        var result = IsRaids
            ? DataManager.newRaid.GetPastResult(book.id) is { } raid ? new() { point = raid.smash_point, text = raid.text } : null
            : DataManager.cover.result?.FirstOrDefault(past => past.cover_id == book.id);
        // 1200 points without a rank give "1200pt", as Trim also takes off the wide space; with
        // neither, the text is empty and the box is hidden.
        _txtResult.Text = result is null ? "沒有參加紀錄" : $"{(result.point >= 0 ? $"{result.point}pt" : "")}　{(result.rank >= 1 ? $"第{result.rank}位" : "")}".Trim();
        _nullRankBox.Active = _txtResult.Text.Length > 0;
        SetDigest(result?.text is { Length: > 0 } closing ? closing : book.desc);
    }

    protected override void SelectQuest(StoryMenuItem row)
    {
        // Rows from SetQuest carry their position, 0 or more; the others are played by label,
        // event id and mode.
        if (row.GetIndex() >= 0)
        {
            base.SelectQuest(row);
            return;
        }
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        _panelScenario.PlayEventDrama(((CampMenuItem)row).GetMenuLabel(), Book!.id, mode: row.GetBookidData().id);
    }
}
