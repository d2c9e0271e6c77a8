/*
 * Handles touches and the back key while the screen is shown. A finger coming down first decides
 * whether a drag may turn the model and whether open windows close; the drag or tap that follows
 * then acts on the model. OnFrame asks for the back key and sets the model's visibility anew, from
 * _modelDisable and any open window. While _zoomIn is set, the back key and the cover both lead
 * back through OnTapCard.
 */
using System.Numerics;

namespace Veylorn;

// The finger and the back key.
public sealed partial class CharaInfo
{
    const int PlainestShimmeringRarity = 3;

    /// <summary>A finger that comes down inside a node of such a name leaves the windows open.</summary>
    static readonly string[] WindowGrounds = ["VoiceScrollArea", "WeaponDataBase", "SubWindowBase"];

    [Ui] Collider _colliderCharaIcon;

    bool _zoomIn, _modelDisable = true, _rotateCharacter, _selectLock;

    protected override void OnEnable() => Gestures.Listen(this, fingerDown: OnFingerDown, tap: OnTap, dragMove: OnDragMove);

    protected override void OnDisable() => _charaInfoModel?.DisableModelView(true);

    protected override void OnFrame()
    {
        if (isHide() || !_commonEdge)
            return;
        var menu = _commonEdge.panelCommonMenu;
        // The key is polled last, so a press is taken only when it can be acted on. A protected
        // back key still closes the enlarged card.
        if (SequenceManager.IsTransitionStateNone() && (_zoomIn || menu?.IsProtectedBackKey != true) && SequenceManager.PollBackButton(this))
        {
            if (_zoomIn)
                OnTapCard();
            else
                _commonEdge.Back();
        }
        _charaInfoModel?.DisableModelView(_modelDisable || menu?.IsDispWindow == true);
        if (!_zoomIn && _cardInfo?.cacheCharaParameter?.rarity >= PlainestShimmeringRarity)
            _card.UpdateCard();
    }

    protected override void OnLate() => _selectLock = false;

    void OnFingerDown(int finger, Vector2 at)
    {
        var hit = UiCamera.LastHit;
        _rotateCharacter = hit == _colliderCharaIcon;
        if (!hit || !hit.Object.IsBelow(_panelInfo) || hit.Get<Button>())
            return;
        // The walk starts at the touched node itself and goes up to the root, so content deep
        // inside a window counts as well.
        for (var node = hit.Object; node is not null; node = node.Parent)
            if (WindowGrounds.Contains(node.Name))
                return;
        CloseSubWindows();
    }

    /// <summary>Each drag gives the model one push.</summary>
    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        // A move of 30 by 40 pixels has length 50, which times UnitsPerPixel becomes degrees in a
        // frame. A move to the right gives direction -1, one to the left or straight up gives 1.
        if (_rotateCharacter)
            _charaInfoModel?.SetRotate(delta.Length() * Input.UnitsPerPixel, delta.X > 0 ? -1 : 1);
        _rotateCharacter = false;
    }

    void OnTap(int finger, Vector2 at)
    {
        if (UiCamera.LastHit == _colliderCharaIcon && _charaInfoModel && _charaInfoModel.IsModelSet() && !_charaInfoModel.IsMotionPlaying())
            PreviewSkill(_charaInfoModel);
    }

    void PreviewSkill(CharaInfoModelCtrl model)
    {
        var (pattern, chara) = (_panelCharaDetail.GetCurrentBossPattern(), _cardInfo?.cacheCharaParameter);
        // A chosen boss pattern goes before a taught skill; with neither, null is passed on.
        var isTaught = pattern is null && _panelCharaDetail.IsDenjuSkill();
        var patternVoice = model.PlaySpMotion(isTaught ? _panelCharaDetail.GetDenjuSkill() : pattern, isTaught);
        // The taught voice has no fallback, while an empty pattern voice gives way to
        // _spSkillVoice.
        var cue = isTaught ? chara?.DenjuVoice : patternVoice != "" ? patternVoice : _spSkillVoice;
        StopVoice();
        if (string.IsNullOrEmpty(cue))
            return;
        _currentVoice = SoundManager.GetSePlayer().PlayVoice(cue, Vector3.Zero, 1);
        _currentVoice?.bAutoDestroy = false;
    }

    void OnTapCard()
    {
        Sfx.Play("SE_TOUCH");
        _zoomIn = !_zoomIn;
        if (_zoomIn && _itemArcanaData?.cardType != CardType.WeaponEvolve && ShownId is { } id and not 0)
            _card.LoadAndSetHiResCard(id);
        // Zooming in sets the flag, but zooming out leaves it as it is.
        _modelDisable |= _zoomIn;
        _card.PlayZoom(_zoomIn);
        _nullEdge.Active = !_zoomIn;
        if (IsOtherPlayers() && SequenceManager.IsTutorial())
            return;
        Tell("HideMainMenu", _zoomIn);
        PanelCommonEdgeStaticHolder.HideMainMenu(_zoomIn);
    }

    /// <summary>While the card goes back, its cover still lies over what the player wants next.</summary>
    void OnTapCover()
    {
        if (_zoomIn)
            OnTapCard();
    }

    void OnHoldCard()
    {
        if (_card.ChangeCardEffectMode())
            Sfx.Play("SE_TOUCH");
    }

    void OnTouchLock()
    {
        CloseSubWindows();
        LockChara();
    }

    /// <summary>Once in a frame; the server hears of it when the player leaves.</summary>
    void LockChara()
    {
        // Only the local state flips; two taps in separate frames bring the old value back, and no
        // change is left to send.
        if (_selectLock)
            return;
        (_isCardLocked, _selectLock) = (!_isCardLocked, true);
        _commonEdge!.SetLockState(_isCardLocked);
    }

    void OnTouchSwitchState()
    {
        CloseSubWindows();
        _panelCharaDetail.SwitchDispType();
        ShowPageCaption();
    }
}
