namespace Veylorn;

public sealed partial class PanelArcanaBox
{
    /// <summary>The kind of cards that the box shows, or showed last.</summary>
    public static CardType s_curCardTye;

    /// <summary>Takes one of an entry out of a selection; the last one takes the entry with it.</summary>
    public static void DecSelectedArcana(List<SelectedArcana> list, ArcanaInfo arcana)
    {
        if (arcana.cardInfo is { } card)
        {
            var index = list.FindIndex(s => s.arcana.cardInfo?.idx == card.idx);
            if (index >= 0)
                list.RemoveAt(index);
            return;
        }
        var at = list.FindIndex(s => s.arcana.ID == arcana.ID);
        if (at < 0)
            return;
        list[at].selectedNum = Math.Max(0, list[at].selectedNum - 1);
        if (list[at].selectedNum == 0)
            list.RemoveAt(at);
    }
}
