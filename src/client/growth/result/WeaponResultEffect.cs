/*
 * Plays a panel clip over a weapon model that a separate camera draws into a texture. Initialize
 * must come first: it stores the result, places the old model and plays the clip named by the
 * subclass's ShowOld. ApplyNewWeaponData then swaps the model and calls ShowNew, either during the
 * clip or from StopResult when the player skips. The owner polls IsEffectDone to learn when both
 * clips have ended.
 */
namespace Veylorn;

/// <summary>A result that shows a weapon on the scene's turntable. An event in its clip puts the new weapon in the old one's place.</summary>
public abstract class WeaponResultEffect : Component
{
    const float RotAngle = 0.4f;
    const int ViewPixels = 512;

    [Ui] protected ClipPlayer _animation;
    [Ui] SceneObject _nullEvoEffect;
    [Ui] Picture _weaponModelTexture;
    [Ui] Sprite _weaponRank;
    [Ui] Label _weaponName, _weaponRankLabel;

    protected CharaResultInfo _composeResult;
    protected CardResourceManager _resourceManager;

    ModelCameraInfo _stage;
    RenderTexture? _renderTexture;
    ClipPlayer? _modelAnimation;
    SceneObject? _weaponModelBefore, _objEffect;

    /// <summary>Of the models: a skin's where there is one.</summary>
    int _weaponBefore, _weaponAfter;
    /// <summary>
    /// _isApplied is not reset anywhere, so one instance carries out one swap.
    /// </summary>
    bool _playSE, _isApplied;

    protected CharaLvInfo Prev => _composeResult.prev!;
    protected CharaLvInfo Now => _composeResult.now!;

    /// <summary>
    /// Waits for the panel's clip and the model's. A model without a running clip, or none at all,
    /// counts as done.
    /// </summary>
    public virtual bool IsEffectDone() => !_animation.IsPlaying() && _modelAnimation?.IsPlaying() != true;
    /// <summary>
    /// Picture and stage get the same value in one assignment: HideModel(true) switches both off.
    /// </summary>
    public void HideModel(bool hide) => _stage.SetActive(_weaponModelTexture.Enabled = !hide);

    public void Initialize(ModelCameraInfo stage, CharaResultInfo result, bool playSE, CardResourceManager resourceManager)
    {
        (_stage, _composeResult, _playSE, _resourceManager) = (stage, result, playSE, resourceManager);
        (_weaponBefore, _weaponAfter) = (Prev.ModelID, Now.ModelID);
        _objEffect = Templates.Create("2D/Prefab/Common/Panel_WeaponUpEffect", _nullEvoEffect);
        _objEffect?.Active = false;
        CreateRenderTexture();
        // The copy is needed because destroying a child changes the collection being walked. It
        // must happen before SetWeaponBefore, or the new model would go too.
        foreach (var left in stage.WeaponTransform.Children.ToArray())
            left.DestroyNow();
        SetWeaponBefore();
        // ShowOld may read Prev and Now, so the result has to be stored by now. Keeping its clip
        // as Default lets StopResult jump to the end of the right one.
        _animation.Play(_animation.Default = ShowOld());
    }

    /// <summary>
    /// Applies the new weapon itself, so the result is right even if the skip came before the
    /// clip's event; if the event has already run, the call does nothing.
    /// </summary>
    public virtual void StopResult()
    {
        _animation.JumpToEnd(_animation.Default);
        _modelAnimation?.JumpToEnd(_modelAnimation.Default);
        ApplyNewWeaponData();
    }

    /// <returns>The clip to play.</returns>
    protected abstract string ShowOld();
    protected virtual void ShowNew() { }

    protected void ShowName(weaponParameter weapon)
    {
        (_weaponName.Text, _weaponRankLabel.Text) = (weapon.name, daWeapon.GetRankName(weapon.GetRank()));
        _weaponRank.Gradient = (daWeapon.GetRankColor(weapon.GetRank(), 1), daWeapon.GetRankColor(weapon.GetRank(), 2));
    }

    /// <summary>
    /// Frames may come before Initialize has set the stage.
    /// </summary>
    protected override void OnFrame() => _stage?.UpdateRotate(RotAngle);
    protected override void OnDestroy() => _renderTexture?.Release();

    void PlaySE(string cue)
    {
        if (_playSE)
            Sfx.Play(cue);
    }

    void CallPlayModelAnimation(string clip)
    {
        // Looked up at each call, because a swap replaces the model. Without a player an error is
        // logged and the panel goes on.
        _modelAnimation = _stage.NullRoot.Get<ClipPlayer>();
        if (_modelAnimation)
            _modelAnimation.Play(_modelAnimation.Default = clip);
        else
            DebugUtils.LogError("No Animation in weapon model.");
    }

    void ApplyNewWeaponData()
    {
        if (_isApplied)
            return;
        _isApplied = true;
        // If both ids are equal, say 120 and 120, the model stays and the swap effect stays
        // hidden, but ShowNew still updates the texts.
        if (_weaponAfter != _weaponBefore)
            SetWeaponAfter();
        ShowNew();
    }

    /// <summary>
    /// Camera and picture share one texture: what the camera draws is what the panel shows.
    /// </summary>
    void CreateRenderTexture() => _weaponModelTexture.Texture = _stage.ModelCamera.Target = _renderTexture = new(ViewPixels, ViewPixels, Name);

    void SetWeaponBefore()
    {
        _weaponModelBefore = PlaceModel(_weaponBefore);
        _stage.SetActive(true);
    }

    void SetWeaponAfter()
    {
        // The old model goes before the new one is placed, so that the two do not stand in each
        // other.
        _weaponModelBefore?.DestroyNow();
        PlaceModel(_weaponAfter);
        _objEffect?.Active = true;
    }

    /// <summary>An unknown weapon leaves the turntable empty.</summary>
    SceneObject? PlaceModel(int weaponId)
    {
        if (CharacterFactory.CreateWeapon(weaponId) is not { } model)
            return null;
        _stage.AdjustWeapon(model, weaponId);
        // Set after AdjustWeapon, so it overrides any rotation given there.
        model.LocalRotation = System.Numerics.Quaternion.Identity;
        return model;
    }
}
