using System.Numerics;
using static Veylorn.InteriorDefine;

namespace Veylorn;

/// <summary>Shows a version's goods as the pieces that they are in the room. Figures turn, and can be turned.</summary>
public sealed class CharaGoodsPreviewWindow : DialogBase
{
    readonly record struct VariationSet(int CharaId, int VariationId);

    const float AutoRotateDegree = 30, DegreesPerPixel = -0.7f;

    [Ui] Button[] _buttonList;
    [Ui] Picture _interiorTexture;
    [Ui] Collider _panelModelCollider;
    [Ui] SceneObject _getStamp, _switchButton;
    [Ui] Label _goodsName;

    CharaModelWithRenderTexture? _interiorModeObject;
    VariationSet[] _variationSetList = [];
    CharaGoodsType _selectedGoodsType;
    int _charaId, _selectedVariationIndex, _rotDirection = 1;
    bool _isDecided, _autoRotating, _canModelRotate, _resumesOnRelease, _isDragging;
    Vector2 _fingerMoveDelta;

    bool IsOnModel => IsOpen() && !IsPlayingTween && _canModelRotate && UiCamera.LastHit == _panelModelCollider;

    public static CharaGoodsPreviewWindow? Create(SceneObject parent, SceneObject root3D)
    {
        var window = Create<CharaGoodsPreviewWindow>("2D/Prefab/Biographies/GoodsPreviewWindow", parent);
        window?.CreateRenderer(root3D);
        return window;
    }

    public void BringIn(int charaId)
    {
        BringIn();
        (_charaId, _isDecided, _interiorModeObject!.Object.Active) = (charaId, false, true);
        Select(CharaGoodsType.Tapestry);
        _interiorModeObject.SetEnableInteriorCamera(true);
    }

    protected override void Close()
    {
        if (_isDecided)
            return;
        _isDecided = true;
        SoundManager.GetSePlayer().PlaySE("SE_CANCEL");
        _interiorModeObject!.SetEnableInteriorCamera(false);
        Dismiss(destroy: false);
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _interiorModeObject!.Object.Active = false;
    }

    protected override void OnEnable()
    {
        Gestures.Listen(this, fingerDown: OnFingerDown, fingerUp: OnFingerUp, dragBegin: OnDragBegin, dragMove: OnDragMove, dragEnd: OnDragEnd);
    }

    protected override void OnFrame()
    {
        if (!IsOpen())
            return;
        if (SequenceManager.PollBackButton(this))
            Close();
        if (_autoRotating && !_interiorModeObject!.IsRotating)
            _interiorModeObject.Rotate(Vector3.UnitY, Time.Delta * _rotDirection * AutoRotateDegree);
    }

    [Unbuilt("the pieces themselves, which come with the room's furniture: until then the view stays empty")]
    void CreateRenderer(SceneObject root3D)
    {
        var renderer = _interiorModeObject = Resources.Instantiate<CharaModelWithRenderTexture>("2D/Prefab/Headquarters/Interior/Panel_3DInteriorGoods", root3D)!;
        renderer.InitData(_interiorTexture.Width, _interiorTexture.Height);
        renderer.SetLoadFinishCallback(() => (_interiorTexture.Object.Active, _goodsName.Text) = (true, renderer.GetGoodsNameByBundle()));
        renderer.SetModelCameraBackColor(new(0.84705883f, 0.8117647f, 0.6901961f, 0));
        renderer.SetBoundsBoxIncludeInactive(true);
        _interiorTexture.Texture = renderer.GetRenderTexture();
    }

    void OnTapGoods(SceneObject tab)
    {
        var kind = (CharaGoodsType)Array.FindIndex(_buttonList, button => button.Object == tab);
        if (_isDecided || kind == _selectedGoodsType)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        Select(kind);
    }

    void OnTapSwitch()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        ShowVariation((_selectedVariationIndex + 1) % _variationSetList.Length);
    }

    void Select(CharaGoodsType kind)
    {
        _selectedGoodsType = kind;
        foreach (var (index, tab) in _buttonList.Index())
            tab.SetLit(index == (int)kind);
        _interiorModeObject!.ResetRotateToIdentity();
        _variationSetList = DataManager.chara.get(_charaId) is { } chara ? [.. Variations(chara, kind)] : [];
        _switchButton.Active = _variationSetList.Length > 1;
        _getStamp.Active = DataManager.headquarters.userInterior.IsCharaGoodsReceived(_charaId, (int)kind);
        ShowVariation(0);
    }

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
        var (piece, shown) = (BiographiesUtils.CharaGoodsInfos[(int)_selectedGoodsType], _variationSetList.ElementAtOrDefault(index));
        (_selectedVariationIndex, _interiorTexture.Object.Active, _goodsName.Text) = (index, false, "");
        _autoRotating = _canModelRotate = !NonRotateSetTypes.Contains(piece.SetType);
        _interiorModeObject!.SetCharaGoodsCID(shown.CharaId);
        _interiorModeObject.CreateInteriorModel(piece.SetType, piece.GroupId, shown.VariationId,
            IsFigure(_selectedGoodsType) ? CharaModelWithRenderTexture.CameraType.Far_A : CharaModelWithRenderTexture.CameraType.Default);
    }

    // A plain tap stops a figure that turns, and starts one that stands.
    void OnFingerDown(int finger, Vector2 at)
    {
        if (!IsOnModel)
            return;
        (_resumesOnRelease, _autoRotating) = (!_autoRotating && !_interiorModeObject!.IsRotating, false);
        _interiorModeObject!.StopRotate();
    }

    void OnFingerUp(int finger, Vector2 at, float held)
    {
        if (IsOnModel)
            _autoRotating = _resumesOnRelease;
    }

    void OnDragBegin(int finger, Vector2 at, Vector2 start)
    {
        if (IsOnModel)
            (_isDragging, _autoRotating, _resumesOnRelease) = (true, false, false);
    }

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (!_isDragging)
            return;
        (_fingerMoveDelta, _rotDirection) = (delta, delta.X > 0 ? -1 : 1);
        _interiorModeObject!.Rotate(Vector3.UnitY, delta.X * DegreesPerPixel);
    }

    void OnDragEnd(int finger, Vector2 at)
    {
        if (_isDragging && Input.Fingers.Any(one => one.Id == finger && one.Delta != Vector2.Zero))
            _interiorModeObject!.SetRotate(_fingerMoveDelta.Length(), _rotDirection);
        _isDragging = false;
    }
}
