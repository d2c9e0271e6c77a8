/*
 * Shows or hides the cost and favor rows by mode, and turns a favor level into a number, a heart
 * sprite and a held or running heart animation.
 */
namespace Veylorn;

/// <summary>The line of a card that shows its cost and the character's affection.</summary>
public sealed class CardListItemInfoCostFavor : Component
{
    public enum Mode { None, CostFavor, FavorOnly }

    [Ui] SceneObject _nullFavor, _nullCost;
    [Ui] Label _favorLabel, _costLabel;
    [Ui] Sprite _heartIcon;
    [Ui] SyncedClip _heartAnimation;

    public void SetMode(Mode mode)
    {
        (_nullCost.Active, _nullFavor.Active) = (mode == Mode.CostFavor, mode != Mode.None);
        // With both rows shown, favor mirrors cost around zero: cost at 12 puts favor at -12.
        // Alone it sits at 0.
        _nullFavor.LocalY = mode == Mode.CostFavor ? -_nullCost.LocalY : 0;
    }

    public void SetCost(string text) => _costLabel.Text = text;

    public void SetFavor(int level)
    {
        var isDear = daCharaFavorLv.IsAndOverHeartIconChangeLevel02(level);
        _favorLabel.Text = StringUtil.IntToString(level);
        _heartIcon.SpriteName = daCharaFavorLv.IsAndOverHeartIconChangeLevel03(level) ? CardListItem.GoldHeartIcon
            : isDear ? CardListItem.RedHeartIcon
            : CardListItem.PinkHeartIcon;
        _heartAnimation.IsHeld = !isDear;
    }
}
