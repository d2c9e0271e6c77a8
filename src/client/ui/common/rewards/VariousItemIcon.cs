namespace Veylorn;

/// <summary>The icon of what an exchange costs: a picture out of a bundle, an item's sprite, or the back of a card.</summary>
public sealed class VariousItemIcon : Component
{
    public enum Type { Arcana, Atlas, Bundle }

    SpriteAtlas? _iconAtlas1, _iconAtlas2;
    [Ui] Sprite _spriteIcon;
    [Ui] Picture _textureIcon;

    string? _bundleName;

    /// <summary>Nothing is awaited any more.</summary>
    public bool IsReady { get; private set; }

    public void Initialize(SceneObject? owner) => IsReady = false;

    /// <param name="path">The folder below "Bundle".</param>
    /// <returns>False when the server has no such picture.</returns>
    public bool SetBundleIcon(string path, string fileName)
    {
        _bundleName = fileName;
        if (!DataManager.file.isServerFileExists(path, fileName))
            return false;
        IsReady = false;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + path, fileName, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            if (!this || _bundleName != asset.assetName)
                return;
            _textureIcon.Texture = (Texture)asset.assetObject;
            _textureIcon.Enabled = _textureIcon.Object.Active = true;
            IsReady = true;
        }, ignoreErr: true);
        return true;
    }

    /// <returns>False for items whose picture is no sprite.</returns>
    public bool SetAtlasIcon(int itemId, bool small)
    {
        if (itemId > (int)ItemCode.SP_TICKET_35)
            return false;
        var name = ItemTreasureBox.GetIconFileName(TreasureKind.item, itemId, small);
        _textureIcon.Object.Active = false;
        foreach (var atlas in new[] { _iconAtlas2, _iconAtlas1 })
            if (atlas?.Has(name) == true)
            {
                _spriteIcon.Atlas = atlas;
                _spriteIcon.Object.Active = true;
                break;
            }
        if (_spriteIcon.Atlas is null)
            return false;
        _spriteIcon.SpriteName = name;
        return IsReady = true;
    }

    /// <param name="rare">From 1 to 3.</param>
    public bool SetArcanaBackIcon(int rare, bool small)
    {
        if (rare is < 1 or > 3)
            return false;
        (_spriteIcon.Atlas, _spriteIcon.SpriteName) = (_iconAtlas1, $"Main_Icon01_Arcana{rare:D2}_{(small ? 2 : 1):D2}");
        _spriteIcon.Object.Active = true;
        _spriteIcon.SetPixelSize();
        return IsReady = true;
    }
}
