/*
 * Shows a reward as a sprite from an atlas, a card picture from the CardResourceManager or a
 * picture out of an asset bundle. Initialize forgets what was awaited, asks RewardPicture for the
 * source and hands over to ShowSprite, LoadCard or LoadBundle. Card pictures are polled for in
 * OnFrame, while bundles arrive in a callback; _charaTexName and _assetBundleName hold what is
 * still wanted. ShowSprite and ShowTexture each hide the other's widget, and either widget may be
 * absent.
 */
namespace Veylorn;

/// <summary>The icon of any reward. Pictures of cards come through the screen's cache, others out of bundles; until they are there, a placeholder stands in.</summary>
public sealed class CommonItemIcon : Component
{
    public enum Size { Size_S, Size_M, Size_L, Max }

    [Ui(Optional = true)] Sprite? _spriteIcon;
    [Ui(Optional = true)] Picture? _textureIcon;
    /// <summary>Its scale sets the size of pictures.</summary>
    [Ui(Optional = true)] SceneObject? _textureRoot;
    /// <summary>Both hold reward sprites; the second is searched first.</summary>
    SpriteAtlas? _iconAtlas1, _iconAtlas2;

    CardResourceManager? _texManager;
    Texture? _dummyIcon;
    /// <summary>The pictures that are awaited, from the cache and from a bundle.</summary>
    string? _charaTexName, _assetBundleName;
    float _arcanaTextureScale = 1, _itemTextureScale = 1;
    bool _isOriginalResize;

    /// <param name="texManager">Without one, cards show a sprite of their rarity.</param>
    /// <param name="dummyIcon">Stands in while a picture loads.</param>
    /// <param name="forceAssignIconName">Show a sprite made for that size.</param>
    /// <param name="originalResize">Give sprites and pictures their own size.</param>
    public void Initialize(TreasureKind kind, int itemId, CardResourceManager? texManager, Texture? dummyIcon, Size iconSize,
        bool forceAssignIconName, bool small, bool originalResize)
    {
        // An icon can be given a new reward while an old picture still loads. With both names
        // cleared, OnFrame stops polling and a late bundle no longer matches.
        _charaTexName = _assetBundleName = null;
        (_texManager, _dummyIcon, _isOriginalResize) = (texManager, dummyIcon, originalResize);
        var sprite = ItemTreasureBox.GetIconFileName(kind, itemId, small);
        if (forceAssignIconName)
        {
            // Forced names are looked up in the first atlas alone, without the search that other
            // sprites get below.
            ShowSprite(_iconAtlas1, RewardPicture.SpriteFor(kind, itemId, iconSize, sprite));
            return;
        }
        var picture = RewardPicture.Of(kind, itemId, iconSize, texManager is not null, sprite);
        if (picture.From == RewardPicture.Source.Sprite)
        {
            // The second atlas wins if it holds the name. Otherwise the first is used, without a
            // test whether it has it.
            ShowSprite(_iconAtlas2?.Has(picture.Name) == true ? _iconAtlas2 : _iconAtlas1, picture.Name);
            return;
        }
        // The placeholder takes the item scale for items and the arcana scale for other sources. A
        // picture from a bundle ends at the item scale in any case, because SetTextureIcon sets it
        // on arrival.
        ShowTexture(_dummyIcon, picture.From == RewardPicture.Source.Item ? _itemTextureScale : _arcanaTextureScale);
        // Cards go through the cache. Other sources need a name to load; with an empty one the
        // placeholder stays.
        if (picture.From == RewardPicture.Source.Card)
            LoadCard(picture.Name);
        else if (picture.Name.Length > 0)
            LoadBundle(picture);
    }

    public void Initialize(TreasureKind kind, int itemId, CardResourceManager? texManager, Texture? dummyIcon, bool forceAssignIconName) =>
        Initialize(kind, itemId, texManager, dummyIcon, Size.Size_M, forceAssignIconName, small: false, originalResize: true);

    public void Initialize(TreasureKind kind, int itemId, CardResourceManager? texManager, Texture? dummyIcon, float arcanaScale, float itemScale, bool forceAssignIconName) =>
        Initialize(kind, itemId, texManager, dummyIcon, Size.Size_M, arcanaScale, itemScale, forceAssignIconName);

    /// <summary>
    /// The scales are kept in the fields, so later calls of the overloads without scales use them
    /// too.
    /// </summary>
    public void Initialize(TreasureKind kind, int itemId, CardResourceManager? texManager, Texture? dummyIcon, Size iconSize,
        float arcanaScale, float itemScale, bool forceAssignIconName)
    {
        (_arcanaTextureScale, _itemTextureScale) = (arcanaScale, itemScale);
        // Must follow the assignment above, since the placeholder is scaled within this call.
        Initialize(kind, itemId, texManager, dummyIcon, iconSize, forceAssignIconName, small: false, originalResize: true);
    }

    /// <summary>Gets the icon ready for a picture that its owner will bring.</summary>
    public void InitializeBundleTexIcon(bool originalResize)
    {
        (_texManager, _dummyIcon, _isOriginalResize) = (null, null, originalResize);
        // With no name awaited, neither OnFrame nor a late bundle can replace the picture that the
        // owner hands to SetTextureIcon.
        _charaTexName = _assetBundleName = null;
        ShowTexture(null, _arcanaTextureScale);
    }

    public void SetTextureIcon(Texture? tex)
    {
        // A picture can arrive after the icon was destroyed, so the component itself is tested as
        // well as the widget.
        if (!this || !_textureIcon)
            return;
        _textureIcon.Texture = tex;
        _textureIcon.Enabled = true;
        _textureIcon.Object.Active = true;
        if (_isOriginalResize)
            _textureIcon.SetIconSize();
        SetTextureScale(_itemTextureScale);
    }

    public static string getHonorPlateName(Size iconSize) => iconSize == Size.Size_S ? "Main_Icon01_Plate_02" : "Main_Icon01_Plate_01";
    public static string getHonorPhraseName(Size iconSize) => iconSize == Size.Size_S ? "Main_Icon01_Phrase_02" : "Main_Icon01_Phrase_01";

    public void SetTextureScale(float scale) => _textureRoot?.LocalScale = GetTextureScale(scale);

    public static System.Numerics.Vector3 GetTextureScale(float scale) => new(scale, scale, 1);

    public void MakePixelPerfect()
    {
        if (!_isOriginalResize)
            return;
        _spriteIcon.MakePixelPerfectHoldScale();
        _textureIcon?.SetIconSize();
    }

    public void SetDepth(int depth) => Each(widget => widget.Depth = depth);
    /// <summary>
    /// Shifts from the present depth, so calls add up: 10 and then 5 put the widgets 15 higher,
    /// where SetDepth would leave them at 5.
    /// </summary>
    public void SetAddDepth(int depth) => Each(widget => widget.Depth += depth);
    public void SetColor(Color color) => Each(widget => widget.Color = color);

    protected override void OnFrame()
    {
        // Asks the cache in each frame while a name is awaited. Clearing the name afterwards ends
        // the polling, so the picture is set once per request.
        if (_charaTexName is null || _texManager?.GetTexture(_charaTexName) is not { } card)
            return;
        _charaTexName = null;
        _textureIcon?.Texture = card;
        _textureIcon?.Enabled = true;
    }

    void LoadCard(string name)
    {
        _charaTexName = name;
        // Without a manager OnFrame finds nothing either, and the placeholder remains.
        if (_texManager is null)
            return;
        if (!_texManager.IsExist(name))
            _texManager.LoadIconTexture(name);
        // A picture that is in the cache already shows at once, not a frame later.
        OnFrame();
    }

    void LoadBundle(RewardPicture picture)
    {
        // Set before the request, because the callback compares the arriving asset with it.
        _assetBundleName = picture.Name;
        // Hides the placeholder that ShowTexture has just put up; SetTextureIcon turns the object
        // on again when the picture is there.
        _textureIcon?.Object.Active = false;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), picture.Folder, picture.Name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            // The icon may show something else by now.
            if (this && _assetBundleName == asset.assetName)
                SetTextureIcon((Texture)asset.assetObject);
        });
    }

    void ShowSprite(SpriteAtlas? atlas, string name)
    {
        _textureIcon?.Object.Active = false;
        if (!_spriteIcon)
            return;
        _spriteIcon.Object.Active = true;
        (_spriteIcon.Atlas, _spriteIcon.SpriteName) = (atlas, name);
        if (_isOriginalResize)
            _spriteIcon.SetPixelSize();
    }

    void ShowTexture(Texture? texture, float scale)
    {
        _spriteIcon?.Object.Active = false;
        SetTextureScale(scale);
        if (!_textureIcon)
            return;
        _textureIcon.Texture = texture;
        _textureIcon.Object.Active = true;
    }

    void Each(Action<Widget> change)
    {
        if (_spriteIcon)
            change(_spriteIcon);
        if (_textureIcon)
            change(_textureIcon);
    }
}
