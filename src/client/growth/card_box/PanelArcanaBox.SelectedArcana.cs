namespace Veylorn;

public sealed partial class PanelArcanaBox
{
    /// <summary>A chosen entry and how many of it. Whoever shares the entry sees its count change.</summary>
    public sealed class SelectedArcana(ArcanaInfo arcana, long selectedNum)
    {
        public ArcanaInfo arcana { get; } = arcana;
        public long selectedNum = selectedNum;
    }
}
