namespace Veylorn;

/// <summary>The sign of a character's home or of a lottery's town, with the arrow of a sortie bonus.</summary>
public sealed class HomeIconHandler : Component
{
    const string NoTown = "GachaTown_020";

    [Ui(Optional = true)] Sprite? _spriteIcon;
    [Ui(Optional = true)] Picture? _textureIcon;
    [Ui(Optional = true)] Sprite? _bonusArrowIcon;

    bool _isTextureExist, _isGahcaId;
    int _id;

    public Sprite? SpriteIcon => _spriteIcon;
    public Picture? TextureIcon => _textureIcon;

    protected override void OnCreate() => SetIconObjectsActive(false);

    public void SetIcon(int homeId)
    {
        (_id, _isGahcaId) = (homeId, false);
        SetIcon("Home", StringUtil.IntToString(homeId, "'HomeIcon_'0000"));
    }

    public void SetGachaIcon(int gachaId)
    {
        (_id, _isGahcaId) = (gachaId, true);
        SetIcon("Home", $"GachaIcon_{gachaId:D4}");
    }

    /// <summary>Shows a picture; where the server has none, the sprite of the home or town that was asked for last.</summary>
    public void SetIcon(string iconPath, string iconName)
    {
        _isTextureExist = _textureIcon?.LoadTextureFromBundle(iconPath, iconName, Object) == true;
        _spriteIcon?.Object.Active = !_isTextureExist;
        if (_isTextureExist)
            return;
        _textureIcon?.Object.Active = false;
        if (!_spriteIcon)
            return;
        var name = _isGahcaId ? $"GachaTown_{_id:D3}" : UtilSortie.GetPlaceIconFileName(_id);
        _spriteIcon.SpriteName = _spriteIcon.Atlas?.Has(name) == true ? name : NoTown;
        _spriteIcon.SetPixelSize();
    }

    /// <summary>The one that is seen.</summary>
    public SceneObject? GetIconObject() => _isTextureExist ? _textureIcon?.Object : _spriteIcon?.Object;

    public void SetBonusArrow(int spRate)
    {
        if (!_bonusArrowIcon)
            return;
        _bonusArrowIcon.SpriteName = spRate < UtilSortie.SpRateThreshold ? "Sortie_BonusArrow_01" : "Sortie_BonusArrow_02";
        _bonusArrowIcon.Object.Active = _bonusArrowIcon.Image is not null;
    }

    public void SetIconObjectsActive(bool value)
    {
        foreach (var icon in (ReadOnlySpan<Widget?>)[_spriteIcon, _textureIcon, _bonusArrowIcon])
            icon?.Object.Active = value;
    }
}
