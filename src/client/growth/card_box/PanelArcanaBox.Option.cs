namespace Veylorn;

public sealed partial class PanelArcanaBox
{
    /// <summary>Whether a card or an item may be chosen; if not, it may say why.</summary>
    public delegate bool IsSelectArcanaFunc(CardInfo? card, ArcanaItem? item, ref string message);

    /// <summary>What a screen makes of the box.</summary>
    public sealed class Option
    {
        public CardListItem.CardListDispType dispType = CardListItem.CardListDispType.CardList;
        public bool bEnableSelect, bIsSelectSelling, bIsSelectResource, bIsAttensionDisp;

        /// <summary>Items are chosen with a count; else one kind at a time, and one of it.</summary>
        public bool bIsMultiItemSelect = true;
        public CardSelectState.SelectState selectType = CardSelectState.SelectState.None;
        public int selectMaxNum;
        public CardType[]? dispTabs;

        /// <summary>Below 1 the template's size stays.</summary>
        public int boxHeight, boxWidth;

        /// <summary>Takes the place of the box's own rule.</summary>
        public IsSelectArcanaFunc? isSelectFunc;

        /// <summary>The box beside a base card, which offers one kind of material.</summary>
        public static Option ForMaterials(CardListItem.CardListDispType dispType, CardType tab, int most) => new()
        {
            dispType = dispType, bEnableSelect = true, bIsSelectResource = true, bIsAttensionDisp = true,
            selectType = CardSelectState.SelectState.Selecting, selectMaxNum = most, dispTabs = [tab], boxHeight = 510, boxWidth = 762,
        };
    }
}
