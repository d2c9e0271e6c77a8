/*
 * Shows a reward as an atlas sprite, a card picture or a picture from a bundle, with Switch
 * choosing which of the two widgets is seen. Initialize comes before SetIcon, which finds the
 * source through RewardPicture. Card pictures are polled for in OnFrame and bundles arrive in a
 * callback. Both kinds of request share _requestBundleName, and _isRequestResourceManager says
 * that the name is a card's.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The icon of a reward in the rows of affection, biographies and damage. <see cref="CommonItemIcon"/> serves everything newer.</summary>
public sealed class ItemIcon : Component
{
    SpriteAtlas? _iconAtlas01, _iconAtlas02;
    [Ui] Sprite _spriteIcon;
    [Ui] Picture _textureIcon;

    SceneObject? _owner;
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;
    Vector3 _textureArcanaScale = Vector3.One, _textureItemScale = Vector3.One;
    string? _requestBundleName;
    bool _isRequestResourceManager, _isOriginalResize;

    /// <param name="originalResize">Give sprites and pictures their own size.</param>
    public void Initialize(SceneObject? owner, CardResourceManager? resourceManager, bool originalResize = true)
    {
        (_owner, _resourceManager, _isOriginalResize) = (owner, resourceManager, originalResize);
        _dummyIcon = resourceManager?.GetDummyIconTex();
    }

    /// <summary>
    /// Takes effect when SetIcon next shows a picture; one that is on screen keeps its scale.
    /// </summary>
    public void SetTextureScales(float arcanaScale, float itemScale) =>
        (_textureArcanaScale, _textureItemScale) = (new(arcanaScale, arcanaScale, 1), new(itemScale, itemScale, 1));

    public void SetIcon(TreasureKind kind, int itemId, bool isForceAssignIconName) => SetIcon(kind, itemId, CommonItemIcon.Size.Size_M, isForceAssignIconName);

    /// <summary>
    /// Drops the last request before it chooses anything new, so that neither the polling nor a
    /// late bundle can overwrite the new icon.
    /// </summary>
    public void SetIcon(TreasureKind kind, int itemId, CommonItemIcon.Size iconSize, bool isForceAssignIconName)
    {
        (_requestBundleName, _isRequestResourceManager) = (null, false);
        var sprite = ItemTreasureBox.GetIconFileName(kind, itemId, small: false);
        if (isForceAssignIconName)
        {
            ShowSprite(_iconAtlas01, RewardPicture.SpriteFor(kind, itemId, iconSize, sprite));
            return;
        }
        var picture = RewardPicture.Of(kind, itemId, iconSize, _resourceManager is not null, sprite);
        // A box shows its sprite whatever source RewardPicture names. The second atlas is searched
        // first, and the first serves when the name is not there.
        if (picture.From == RewardPicture.Source.Sprite || kind == TreasureKind.box)
            ShowSprite(_iconAtlas02?.Has(sprite) == true ? _iconAtlas02 : _iconAtlas01, sprite);
        else if (picture.From == RewardPicture.Source.Card)
            LoadCard(picture.Name);
        else if (picture.Name.Length > 0)
            LoadBundle(picture);
    }

    protected override void OnFrame()
    {
        // The name cannot be null once the flag is set: LoadCard sets both together, and SetIcon
        // clears both.
        if (!_isRequestResourceManager || _resourceManager?.GetTexture(_requestBundleName!) is not { } card)
            return;
        _isRequestResourceManager = false;
        SetTexture(card);
    }

    void LoadCard(string name)
    {
        // The placeholder goes up before the request, and it is what remains when there is no
        // manager.
        ShowTexture(_dummyIcon, _textureArcanaScale);
        if (_resourceManager is null)
            return;
        _resourceManager.LoadIconTexture(name);
        (_requestBundleName, _isRequestResourceManager) = (name, true);
    }

    void LoadBundle(RewardPicture picture)
    {
        // Only points show the placeholder while they load. Other pictures start with no texture,
        // so the reward shown before does not linger.
        ShowTexture(picture.From == RewardPicture.Source.Point ? _dummyIcon : null, _textureItemScale);
        _requestBundleName = picture.Name;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), picture.Folder, picture.Name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            // The icon may be gone or show another reward by now. After SetIcon for A and then for
            // B, the name is B's, and A's picture is dropped when it arrives.
            if (this && _requestBundleName == asset.assetName)
                SetTexture((Texture)asset.assetObject);
        });
    }

    void SetTexture(Texture texture)
    {
        _textureIcon.Texture = texture;
        _textureIcon.Enabled = true;
        // Comes after the texture is set, since the size is to be that of the new picture.
        if (_isOriginalResize)
            _textureIcon.SetIconSize();
    }

    void ShowSprite(SpriteAtlas? atlas, string name)
    {
        Switch(isSprite: true);
        (_spriteIcon.Atlas, _spriteIcon.SpriteName) = (atlas, name);
        if (_isOriginalResize)
            _spriteIcon.SetPixelSize();
    }

    /// <summary>
    /// The scale is set each time because cards and items share one widget but not one scale.
    /// </summary>
    void ShowTexture(Texture? texture, Vector3 scale)
    {
        Switch(isSprite: false);
        _textureIcon.Object.LocalScale = scale;
        _textureIcon.Texture = texture;
    }

    void Switch(bool isSprite) => (_spriteIcon.Object.Active, _textureIcon.Object.Active) = (isSprite, !isSprite);
}
