/*
 * Shows a card's picture, loads it in the background if it isn't at hand, and replaces it with a
 * finer one once that has been downloaded. Initialize must come first, as it supplies the tweens
 * that PlayZoom runs and the callback for the end of zooming out. Show and both kinds of loading
 * end in SetComplete, which decides on the figures, the collider and which texture is seen.
 * _hiResId ties a download to its card, so that a late answer for another one is dropped.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The card's picture, which zooms to a finer one.</summary>
public sealed class CharaInfoCard : Component
{
    /// <summary>
    /// Compared with the length of the rotation rate: (0.5, 0.4, 0) has about 0.64 and is enough.
    /// </summary>
    const float FastTilt = 0.6f;
    /// <summary>
    /// The screen's edge has depth 305, so the card rests below that number and zooms above it.
    /// </summary>
    const int RestingDepth = 301, ZoomedDepth = 340;

    public static readonly Color GuestColor = new(1, 0.92156863f, 0.015686275f);

    /// <summary>A material has no model and no status block beside its picture, so that takes their room.</summary>
    static readonly (Vector3 Place, Vector3 Scale) AsCharacter = (new(-350, 44, 0), Vector3.One), AsMaterial = (new(-250, -42, 0), new(1.45f, 1.45f, 1));

    [Ui] Panel _panel;
    [Ui] PositionTween _zoomMove;
    [Ui] ScaleTween _zoomScale;
    [Ui] Tween _fadeCover, _holoTween;
    [Ui] SceneObject _nullParameter, _hologram;
    [Ui] Label _labelAttack, _labelHp;
    [Ui] Picture _cardTexture;
    [Ui] Collider _cardCollider;

    CardResource _cardResource = new();
    /// <summary>
    /// Owned here and released by ClearLoadedHiResTexture.
    /// </summary>
    Texture? _loadedHiResTex;
    /// <summary>Whose finer picture is there or on its way.</summary>
    int _hiResId;

    /// <summary>The player has switched a premium picture's movement off.</summary>
    bool _isPremiumEffect;

    /// <summary>
    /// Kept apart from the figures' visibility, because they stay hidden until the picture is
    /// complete.
    /// </summary>
    bool _hasParameters;
    string _cardTexName = "";
    Texture? _dummyCardTex;
    Tween[] _zoomTweens = [];
    Routine? _loading;
    Action? _tweenFinishCallback;

    public void Initialize(Action zoomedOut)
    {
        _tweenFinishCallback = zoomedOut;
        _zoomTweens = [_zoomMove, _zoomScale, _fadeCover];
        foreach (var tween in _zoomTweens)
            tween.Rest(atEnd: false);
        (_fadeCover.Object.Active, _panel.Depth) = (false, RestingDepth);
    }

    /// <summary>Answers whether the picture is there; until it is, the card lies on its face.</summary>
    public bool Show(int id, CardResource? resource)
    {
        _cardTexName = CharaPicture.Card(id);
        (_cardResource, _isPremiumEffect, _hologram.Active) = (resource ?? new(), false, false);
        resource?.Set(_cardTexture);
        // A picture handed in by the caller counts as complete at once; otherwise a new resource
        // tries to set it and reports whether it could.
        var isComplete = resource is not null || _cardResource.SetOrLoad(_cardTexture, _cardTexName);
        SetComplete(isComplete);
        if (!isComplete)
        {
            // The card back is loaded on first need and kept for later cards.
            CardResource.SetTexture(_cardTexture, _dummyCardTex ??= Resources.Load<Texture>("2D/Texture/Card/card_reverse_v00_00"));
            _loading = StartRoutine(LoadCharaCard());
        }
        return isComplete;
    }

    public void LoadAndSetHiResCard(int id)
    {
        // Ignores a repeated request whether the picture is there or still on its way. A failure
        // sets the id back to 0, so it can be asked for again.
        if (_hiResId == id)
            return;
        _hiResId = id;
        SequenceManager.ShowOSProgressIcon(true);
        DataManager.accessor.downloadFile(download =>
        {
            using (download)
            {
                SequenceManager.ShowOSProgressIcon(false);
                // By now the component may be destroyed, or the id changed or cleared.
                if (this && _hiResId == id)
                    SetHiRes(download.hasError ? null : ServerProvider.DecodeRotData(download.bytes));
            }
        }, new("Resource/Card", $"cha_2d_card_{id:D5}.scr"));
    }

    public void ClearLoadedHiResTexture()
    {
        // The normal picture goes back first, or the card would still point to a released texture.
        if (_loadedHiResTex is not null && _cardTexture.Texture == _loadedHiResTex)
            _cardResource.Set(_cardTexture);
        _loadedHiResTex?.Release();
        (_loadedHiResTex, _hiResId) = (null, 0);
    }

    public void StopLoading() => _loading?.Stop();

    /// <summary>
    /// Cover and depth are raised before zooming in, but lowered only in OnFinishTweenZoom, so the
    /// card stays in front on its way back.
    /// </summary>
    public void PlayZoom(bool forward)
    {
        if (forward)
            (_fadeCover.Object.Active, _panel.Depth) = (true, ZoomedDepth);
        foreach (var tween in _zoomTweens)
            tween.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    /// <summary>A fast tilt of the device lets the picture flash.</summary>
    public void UpdateCard()
    {
        if (Input.Gyroscope is not { } gyroscope)
            return;
        _hologram.Active = true;
        // A flash still running isn't started again.
        if (!_holoTween.Enabled && gyroscope.RotationRateUnbiased.Length() > FastTilt)
            _holoTween.PlayForward();
    }

    /// <summary>Switches the movement of a premium picture off and on; false for a plain one.</summary>
    public bool ChangeCardEffectMode()
    {
        // The flag is true while the material is off. Both values are computed from the old flag:
        // the first call removes the material and sets it, the second puts the material back and
        // clears it.
        if (_cardResource.Material is not { } material)
            return false;
        (_cardTexture.Material, _isPremiumEffect) = (_isPremiumEffect ? material : null, !_isPremiumEffect);
        return true;
    }

    public void SetCharaParameters(CardInfo card)
    {
        (_labelHp.Text, _labelAttack.Text) = ($"{card.HP}", $"{card.ATK}");
        // Resets the guest colour too, so SetFixedHelperCustom has to be called after the card is
        // shown.
        _labelHp.Color = _labelAttack.Color = Color.White;
        Place(AsCharacter, hasParameters: true);
    }

    public void ClearCharaParameters() => Place(AsMaterial, hasParameters: false);

    public void SetFixedHelperCustom() => _labelHp.Color = _labelAttack.Color = GuestColor;

    /// <summary>
    /// Changes only the resting end of the zoom, then samples both tweens at their present factor
    /// so that the new place applies at once.
    /// </summary>
    void Place((Vector3 Place, Vector3 Scale) rest, bool hasParameters)
    {
        (_zoomMove.From, _zoomScale.From) = rest;
        _nullParameter.Active = _hasParameters = hasParameters;
        _zoomMove.Sample(_zoomMove.Factor, isFinished: false);
        _zoomScale.Sample(_zoomScale.Factor, isFinished: false);
    }

    IEnumerator LoadCharaCard()
    {
        yield return _cardResource.Load(_cardTexture, _cardTexName, immediate: false);
        SetComplete(true);
    }

    void SetComplete(bool isComplete)
    {
        (_nullParameter.Active, _cardCollider.Enabled) = (isComplete && _hasParameters, isComplete);
        // The finer picture wins even if it arrived before the normal one had loaded.
        if (isComplete && _loadedHiResTex is not null)
            _cardTexture.Texture = _loadedHiResTex;
    }

    void SetHiRes(byte[]? file)
    {
        _loadedHiResTex = file is null ? null : Texture.FromFile(CharaPicture.Card(_hiResId), file);
        if (_loadedHiResTex is null)
            _hiResId = 0;
        else
            SetComplete(true);
    }

    void OnFinishTweenZoom()
    {
        // Both directions end here, but only the way back restores the resting state.
        if (_zoomMove.Direction == TweenDirection.Forward)
            return;
        (_fadeCover.Object.Active, _panel.Depth) = (false, RestingDepth);
        _tweenFinishCallback?.Invoke();
    }

    void OnFinishTweenHologram()
    {
        // Plays back once after the way forward; the end of the reverse does nothing, so the flash
        // stops.
        if (_holoTween.Direction == TweenDirection.Forward)
            _holoTween.PlayReverse();
    }
}
