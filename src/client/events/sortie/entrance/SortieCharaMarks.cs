namespace Veylorn;

/// <summary>What makes a character strong in a sortie, as rows of marks: its quests, its limit breaks and its biography.</summary>
public sealed class SortieCharaMarks : Component
{
    [Ui] Grid _gridCharaQuest, _gridLimitBreak;
    [Ui] Sprite _spriteGroupExpansion;

    public void Show(SortieCharaInfo info)
    {
        ShowRow(_gridCharaQuest, info.totalQuestNum, info.clearQuestNum);
        ShowRow(_gridLimitBreak, info.limitBreakMax, info.cardInfo.limit_break);
        _spriteGroupExpansion.SpriteName = info.IsGroupExpansionLvMax ? "Sortie_Icon_01" : "Sortie_Icon_02";
    }

    /// <summary>Each cell is an empty mark, with the full one as its child.</summary>
    static void ShowRow(Grid grid, int possible, int reached)
    {
        var marks = grid.Object.Children;
        for (var i = 0; i < marks.Count; i++)
            (marks[i].Active, marks[i].Children[0].Active) = (i < possible, i < reached);
        grid.Reposition();
    }
}
