namespace Veylorn;

/// <summary>The face of a member's supporter on his card.</summary>
public sealed class CardKizunaButton : Component
{
    public enum KizunaType { Kizuna, Denju }

    static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);

    [Ui] Collider _button;
    [Ui] CachedPicture _charaIcon;
    [Ui] Sprite _kizunaSprite;
    [Ui] SceneObject _kizunaIconObj, _denjuIconObj;

    public void SetCharaIcon(CardResourceManager cache, int charaId) => _charaIcon.ShowIcon(cache, charaId);
    public void ClearCharaIcon() => _charaIcon.Show(null);
    public void SetTextIcon(KizunaType type) => (_kizunaIconObj.Active, _denjuIconObj.Active) = (type == KizunaType.Kizuna, type == KizunaType.Denju);

    /// <summary>One that can't be pressed leaves the tap to the card.</summary>
    public void SetKizunaButton(bool show, bool enable)
    {
        (Object.Active, _button.Enabled) = (show, enable);
        _charaIcon.Picture.Color = _kizunaSprite.Color = enable ? Color.White : Dimmed;
    }
}
