/*
 * Shows a reward as a card picture or an item icon, whichever its kind calls for, with the count
 * only from two upwards.
 */
namespace Veylorn;

/// <summary>What the player gets for reaching a place.</summary>
public sealed class PlaceRewardIcon : Component
{
    [Ui] CommonItemIcon _rewardIcon;
    [Ui] Picture _rewardCardIcon;
    [Ui] Label _rewardNum;

    public void Show(MapTextureManager texManager, TreasureKind kind, int id, int count)
    {
        Object.Active = true;
        (_rewardCardIcon.Object.Active, _rewardIcon.Object.Active) = (kind.IsCard(), !kind.IsCard());
        if (kind.IsCard())
        {
            // The placeholder stands in until the card's picture has come from the bundle.
            _rewardCardIcon.Texture = texManager.GetDummyIconTex();
            _rewardCardIcon.LoadTextureFromBundle("Card_Icon", texManager.GetIconTexName(id, 0), Object);
        }
        else
            _rewardIcon.Initialize(kind, id, null, null, false);
        (_rewardNum.Object.Active, _rewardNum.Text) = (count >= 2, $"x{count}");
    }
}
