namespace Veylorn;

/// <summary>Points at a card that can be chosen, and says when that swaps two members or changes the leader.</summary>
public sealed class CardSelectArrow : Component
{
    public enum ArrowType { None, Switch, Leader, Max }

    [Ui] Sprite _sortSprite;

    public void SetType(ArrowType type)
    {
        _sortSprite.Object.Active = type is ArrowType.Switch or ArrowType.Leader;
        _sortSprite.SpriteName = type == ArrowType.Leader ? "main_gui_narabikae_02" : "main_gui_narabikae_01";
    }
}
