namespace Veylorn;

/// <summary>What lies on one sector of the wheel: its prize, its marks, and the line at its end.</summary>
public sealed class RouletteSector : Component
{
    static readonly Color SoldOut = new(0.2f, 0.2f, 0.2f);

    [Ui] Sprite _icon, _typeSprite, _divider;
    [Ui] SceneObject _limitedEffect;
    [Ui] Label _valueUpLabel;

    /// <param name="valueUpRate">0 for a prize that is not multiplied.</param>
    public void Show(RewardData reward, bool hasStock, int valueUpRate)
    {
        var isLimited = reward.limited > 0;
        (_icon.SpriteName, _icon.Color) = (CasinoPrizeRow.IconOf(reward), isLimited && !hasStock ? SoldOut : Color.White);
        (_typeSprite.SpriteName, _limitedEffect.Active) = (isLimited ? "UITable_02" : "UITable_01", isLimited && hasStock);
        _valueUpLabel.Text = valueUpRate > 0 && !isLimited ? $"{valueUpRate}倍" : "";
    }

    public void Place(float endAngle, float width, string divider) =>
        (Object.LocalAngles, _divider.Object.LocalAngles, _divider.SpriteName) = (new(0, 0, endAngle - width / 2), new(0, 0, width / 2), divider);
}
