/*
 * Makes one row per hero-system quest and answers false when the window is left. ShowQuests has to
 * come first, and once per window: FocusOnItem finds a row by the index it got there, and a second
 * call would mix up rows and indexes.
 */
namespace Veylorn;

/// <summary>Lists the quests that fill the hero's gauge. One that is still open unfolds a button that leads to it.</summary>
public sealed class PanelHeroStoryOpenInfo : AnswerWindow<bool>
{
    const float FarBelow = 100, AboveCentre = 20;

    [Ui] ScrollView _scrollList;
    [Ui] Table _gridQuestItems;

    readonly List<ClearQuestItem> _clearItemList = [];

    public void ShowQuests()
    {
        var cleared = DataManager.quest.GetClearedHeroSystemQuests() ?? [];
        foreach (var (i, quest) in (DataManager.quest.GetHeroSystemQuestList() ?? []).Index())
        {
            _clearItemList.Add(Resources.Instantiate<ClearQuestItem>(PanelHeroSystem.Folder + "ClearQuestItem", _gridQuestItems.Object)!);
            _clearItemList[i].Object.Name = $"ClearQuestItem_{i:D2}";
            _clearItemList[i].Initialize(quest, cleared.Contains(quest), () => FocusOnItem(i));
        }
    }

    protected override void Back() => Answer(false, "SE_CANCEL");
    protected override void Close() => Back();

    void FocusOnItem(int index)
    {
        // A tap on the row that is already unfolded folds it again.
        foreach (var (i, row) in _clearItemList.Index())
            row.IsUnfolded = i == index && !row.IsUnfolded;
        _gridQuestItems.Reposition();
        // Read after Reposition, because that moves the rows. With the centre at -200 and the row
        // at -350, below is 150, more than 100, so the list moves by 170.
        var below = _scrollList.Panel.Clip.Center.Y - _scrollList.Object.ToLocal(_clearItemList[index].Object.Position).Y;
        if (below > FarBelow)
            _scrollList.MoveRelative(new(0, below + AboveCentre, 0));
        _scrollList.RestrictWithinBounds(instant: true);
    }
}
