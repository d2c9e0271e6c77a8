/*
 * Shows a character's goods as 3D pieces, drawn by a separate renderer into a texture in the
 * window. Create builds window and renderer together, and closing only hides them, so BringIn must
 * reset what the last visit left. A tab leads through CallbackTapGoods to DisplayGoods, which
 * lists the pieces of that kind, and ShowVariation loads one of them. The picture and the name
 * stay blank until the renderer's load callback fills them.
 */
using static Veylorn.InteriorDefine;

namespace Veylorn;

/// <summary>Shows a version's goods as the pieces that they are in the room. Figures turn, and can be turned.</summary>
public sealed class CharaGoodsPreviewWindow : DialogBase
{
    readonly record struct VariationSet(int CharaId, int VariationId);

    [Ui] Grid _goodsGrid;
    [Ui] Picture _interiorTexture;
    [Ui] ModelTurntable _turntable;
    [Ui] Collider _panelModelCollider;
    [Ui] SceneObject _getStamp;
    [Ui] Button _switchButton;
    [Ui] Label _goodsName;

    readonly List<CharaGoodsPreviewButton> _buttonList = [];
    CharaModelWithRenderTexture? _interiorModeObject;
    VariationSet[] _variationSetList = [];
    CharaGoodsType _selectedGoodsType;
    int _charaId, _selectedVariationIndex;
    /// <summary>
    /// Set once closing begins and cleared by BringIn; in between, tabs and a second Close do
    /// nothing.
    /// </summary>
    bool _isDecided;

    public static CharaGoodsPreviewWindow? Create(SceneObject parent, SceneObject root3D)
    {
        var window = Create<CharaGoodsPreviewWindow>("2D/Prefab/Biographies/GoodsPreviewWindow", parent);
        window?.CreateRenderer(root3D);
        return window;
    }

    public void BringIn(int charaId)
    {
        BringIn();
        (_charaId, _isDecided, _panelModelCollider.Enabled, _interiorModeObject!.Object.Active) = (charaId, false, false, true);
        // The position in the list is the kind of goods, so there is one tab for each value below
        // Max. They need their kinds before DisplayGoods compares them.
        _buttonList.Resize((int)CharaGoodsType.Max, "2D/Prefab/Biographies/Button_GoodsPreview", _goodsGrid.Object);
        foreach (var (kind, tab) in _buttonList.Index())
            tab.Initialize((CharaGoodsType)kind, CallbackTapGoods);
        _goodsGrid.Reposition();
        DisplayGoods(CharaGoodsType.Tapestry);
        _interiorModeObject.SetEnableInteriorCamera(true);
    }

    protected override void Close()
    {
        if (_isDecided)
            return;
        _isDecided = true;
        Sfx.Play("SE_CANCEL");
        // Only the camera stops here. The renderer's object stays active until TweenFinishClose,
        // when the window is out of sight.
        _interiorModeObject!.SetEnableInteriorCamera(false);
        Dismiss(destroy: false);
    }

    /// <summary>The piece takes no finger while the window still grows.</summary>
    protected override void TweenFinishOpen()
    {
        base.TweenFinishOpen();
        _panelModelCollider.Enabled = true;
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _interiorModeObject!.Object.Active = false;
    }

    protected override bool TakesBackKey => IsOpen();
    protected override void OnBackKey() => Close();

    void CreateRenderer(SceneObject root3D)
    {
        var renderer = _interiorModeObject = Resources.Instantiate<CharaModelWithRenderTexture>("2D/Prefab/Headquarters/Interior/Panel_3DInteriorGoods", root3D)!;
        renderer.InitData(_interiorTexture.Width, _interiorTexture.Height);
        renderer.SetLoadFinishCallback(() => (_interiorTexture.Object.Active, _goodsName.Text) = (true, renderer.GetGoodsNameByBundle()));
        renderer.SetModelCameraBackColor(new(0.84705883f, 0.8117647f, 0.6901961f, 0));
        renderer.SetBoundsBoxIncludeInactive(true);
        _interiorTexture.Texture = renderer.GetRenderTexture();
    }

    void CallbackTapGoods(CharaGoodsType kind)
    {
        if (!_isDecided)
            DisplayGoods(kind);
    }

    void OnTapSwitch()
    {
        Sfx.Play("SE_TOUCH");
        // Goes round: with three pieces the index runs 0, 1, 2, 0. The button is active only with
        // two or more, so the length is not zero here.
        ShowVariation((_selectedVariationIndex + 1) % _variationSetList.Length);
    }

    void DisplayGoods(CharaGoodsType kind)
    {
        _selectedGoodsType = kind;
        foreach (var tab in _buttonList)
            tab.SetSprite(tab.GoodsType == kind);
        _turntable.ResetTurning();
        // An unknown character gives an empty list, which also hides the switch button.
        _variationSetList = DataManager.chara.get(_charaId) is { } chara ? [.. Variations(chara, kind)] : [];
        // Of two pieces a second click would only bring back the first.
        (_switchButton.Object.Active, _switchButton.Quick) = (_variationSetList.Length > 1, _variationSetList.Length > 2);
        _getStamp.Active = DataManager.headquarters.userInterior.IsCharaGoodsReceived(_charaId, (int)kind);
        ShowVariation(0);
    }

    /// <summary>
    /// The buddy's piece follows the character's own of the same variation. With character 10,
    /// buddy 20 and variations 1 and 2, a figure gives (10,1), (20,1), (10,2), (20,2), but
    /// Portrait1 gives (10,1), (10,2), (20,2).
    /// </summary>
    static IEnumerable<VariationSet> Variations(charaParameter chara, CharaGoodsType kind)
    {
        foreach (var variation in BiographiesUtils.CharaGoodsInfos[(int)kind].VariationIds)
        {
            yield return new(chara.cid, variation);
            if (chara.buddyId > 0 && (IsFigure(kind) || kind == CharaGoodsType.Portrait1 && variation == 2))
                yield return new(chara.buddyId, variation);
        }
    }

    static bool IsFigure(CharaGoodsType kind) => kind is CharaGoodsType.Figure1 or CharaGoodsType.Figure2;

    void ShowVariation(int index)
    {
        // With an empty list, shown is the default set, whose two ids are 0.
        var (piece, shown) = (BiographiesUtils.CharaGoodsInfos[(int)_selectedGoodsType], _variationSetList.ElementAtOrDefault(index));
        (_selectedVariationIndex, _interiorTexture.Object.Active, _goodsName.Text) = (index, false, "");
        // The character is set before Show asks for the piece, as Show itself is given only set,
        // group and variation.
        _interiorModeObject!.SetCharaGoodsCID(shown.CharaId);
        _turntable.Show(_interiorModeObject, piece.SetType, piece.GroupId, shown.VariationId,
            IsFigure(_selectedGoodsType) ? CharaModelWithRenderTexture.CameraType.Far_A : CharaModelWithRenderTexture.CameraType.Default);
    }
}
