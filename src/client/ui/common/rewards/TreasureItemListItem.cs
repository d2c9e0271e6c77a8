/*
 * Shows a reward as a full card or as an icon with count and name, and tells its panel when it is
 * at rest and when its picture is there. Initialize picks the form and resets both flags; the
 * panel then moves the object and passes OnTreasureBoxFinished or OnFinished as the callback for
 * its arrival. Only full cards load a texture, which DestroyCard gives back.
 */
namespace Veylorn;

/// <summary>One reward among many: it flies out of its box, and later falls into the list.</summary>
public sealed class TreasureItemListItem : Component
{
    [Ui] SceneObject _nullCard, _nullItem;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Picture _charaCard;
    [Ui] Label _labelNum, _labelItem;

    /// <summary>
    /// The card texture that was asked for or is held; null when there is none to release.
    /// </summary>
    string? _texName;

    public bool IsAnimationEnd { get; private set; }
    public bool IsTextureReady { get; private set; }

    /// <param name="reverse">It flies out of a box, with nothing but its icon.</param>
    public void Initialize(SceneObject? owner, ItemDetail itemDetail, bool reverse)
    {
        (IsAnimationEnd, IsTextureReady) = (false, true);
        // Out of a box even a card appears as an icon; only the list shows it in full.
        var isCard = !reverse && itemDetail.isCardType();
        (_nullCard.Active, _nullItem.Active, _charaCard.Enabled) = (isCard, !isCard, false);
        if (isCard)
        {
            LoadCard(CharaPicture.Card(itemDetail.id));
            return;
        }
        _commonItemIcon.Initialize(itemDetail.type, itemDetail.id, null, null, forceAssignIconName: false);
        (_labelNum.Object.Active, _labelItem.Object.Active) = (!reverse, false);
        // A single piece gets no number; 1500 pieces give "×1,500" where the comma groups
        // thousands.
        _labelNum.Text = itemDetail.val > 1 ? $"×{itemDetail.val:#,##0}" : "";
        if (reverse || itemDetail.type != TreasureKind.item || !ItemTreasureBox.IsSpecialTicket(itemDetail.id))
            return;
        _labelItem.Object.Active = true;
        _labelItem.Text = ItemTreasureBox.GetSpecialTicketName(itemDetail.id);
        _labelItem.Color = ItemTreasureBox.TicketColor;
    }

    public void SetDepth(int depth)
    {
        // Only one of the two is visible, but setting both spares a check of the form.
        _charaCard.Depth = depth;
        _commonItemIcon.SetDepth(depth);
    }

    /// <summary>A cell at rest lies behind those that still move.</summary>
    public void SetAnimationEnd(bool isEnd)
    {
        // The shift adds up with every call, so call this once per cell, when it has come to rest.
        Object.LocalPosition += new System.Numerics.Vector3(0, 0, 1);
        IsAnimationEnd = isEnd;
    }

    public void OnTreasureBoxFinished() => SetAnimationEnd(true);
    public void OnFinished() => SetAnimationEnd(true);

    public void TweenPlay()
    {
        foreach (var tween in Object.GetAllBelow<Tween>())
            tween.PlayForward();
    }

    public void DestroyCard()
    {
        Object.Active = false;
        // The picture lets go of the texture before the bundle manager gets it back.
        _charaCard.Texture = null;
        if (_texName is not null)
            AssetBundleManager.Get().ReleaseObject(typeof(Texture), CardResource.TexturePath, _texName, bGC: false);
        // A second call then releases nothing, and a load that is still under way is ignored when
        // it arrives.
        _texName = null;
    }

    void LoadCard(string name)
    {
        // Name and flag are set before the request, so that the callback finds them right even if
        // it is called at once.
        _texName = name;
        IsTextureReady = false;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), CardResource.TexturePath, name, AssetBundleManager.ePriority.Normal, (_, asset) =>
        {
            // The cell may be gone, released or given another card by the time the texture
            // arrives.
            if (!this || _texName != asset.assetName)
                return;
            _charaCard.Texture = (Texture)asset.assetObject;
            _charaCard.Enabled = IsTextureReady = true;
        });
    }
}
