/*
 * Shows what a result has changed on a weapon and its runes. ShowDrawnRunes presents the draw, and
 * FadeToRuneSetting opens the rune board. The board's answer comes back through CallDecideRunes,
 * which goes on to a weapon effect, or through CallDecideResetRunes, which moves on with
 * SetNextEffect. Flags such as _isWeaponUp say what is still to be shown; ShowWeapon and
 * OpenRuneSetting clear them when they take over.
 */
namespace Veylorn;

// The results that concern a weapon and its runes.
public sealed partial class SeqComposeResult
{
    WeaponResultEffect? _weaponEffect;
    PanelGetRunesEffect? _runesEffect;
    PanelSetRunes? _setRunes;
    bool _isMemoryMax;

    /// <summary>
    /// A failed strengthening, _isWeaponUpFailed, does not count here, so by itself it makes
    /// LoadWeapons load no models.
    /// </summary>
    bool ShowsWeapon => _isWeaponChanged || _isWeaponUp || _isGetRune || _isWeaponSkinChanged;

    /// <summary>The first rune weapon that is at its best is explained, once its effect has been seen.</summary>
    bool NeedsRuneNotice => ComposeExecMode is ExecMode.WeaponPowerUp or ExecMode.WeaponEvolve
        && _isMemoryMax && daRune.IsNeedRuneReleaseDialog(_result.now!.weaponid);

    /// <summary>The rune board has told the server which runes stay.</summary>
    public void CallDecideRunes() => FadeTo(() =>
    {
        _setRunes!.Object.Active = false;
        _setRunes.Destroy();
        SoundManager.GetBgmPlayer().FadeOut(MusicFade);
        // An evolved weapon has not been shown yet when the board closes, so its effect comes now;
        // in other modes the completed rune set is shown.
        if (ComposeExecMode == ExecMode.WeaponEvolve)
        {
            ShowWeapon(SeqState.WeaponLvUp, "2D/Prefab/Compose/Null_WeaponUp");
            return;
        }
        // Emptied before ShowWeapon passes _result on, so the completion panel gets an old weapon
        // without runes.
        _result.prev!.ClearRunes();
        ShowWeapon(SeqState.RuneFix, "2D/Prefab/Compose/Panel_RuneSetCompletion");
    });

    /// <summary>The player has given the drawn runes up.</summary>
    public void CallDecideResetRunes()
    {
        SoundManager.GetSePlayer().StopAll();
        SetNextEffect();
    }

    /// <summary>A weapon's effect and the rune board are each the last thing that a result shows.</summary>
    void ClearWeaponEffects() => _isWeaponChanged = _isWeaponSkinChanged = _isWeaponUp = _isWeaponUpFailed = _isGetRune = false;

    void LoadWeapons(CharaLvInfo prev, CharaLvInfo now)
    {
        // Distinct keeps a model from being requested twice when old and new weapon share it.
        if (ShowsWeapon)
            foreach (var id in new[] { prev.ModelID, now.ModelID }.Distinct())
                CharacterFactory.LoadWeapon(id, isCacheable: false, isDownloadOnly: false);
        // Ids for which no rune data is found are dropped by OfType. Both icon sizes are loaded
        // for the rest.
        foreach (var rune in _result.GetNoOverlapRuneIds().Select(DataManager.rune.GetRuneData).OfType<RuneData>())
        {
            _resourceManager.LoadRuneTexture(rune.GetBundleName(daRune.IconSize.Size_S));
            _resourceManager.LoadRuneTexture(rune.GetBundleName(daRune.IconSize.Size_M));
        }
    }

    /// <summary>The character's picture is the ground; when it is new, its jingle is the weapon's too.</summary>
    void ShowWeapon(SeqState state, string template)
    {
        // Worked out before CreateLvUpPanel runs, since it depends on whether a panel was already
        // there.
        var playsSound = _lvUpPanel is not null || state == SeqState.WeaponSkinChange;
        _composeEffect.Object.Active = false;
        var ground = CreateLvUpPanel();
        ground.InitSetPlayStartBgm(false);
        ground.HideInfoPanel();
        ground.SetCharaTex(_result.charaTex);
        // Read anew, so that the effect shows the player's present data, such as runes just chosen
        // on the board. If the card is not found, the earlier values stay.
        if (DataManager.user.player!.GetCardInfoByIndex(_result.cardIdx) is { } card)
            _result.now = card.CreateCharaLvInfo(_result.weaponIndex);
        _weaponEffect = Resources.Instantiate<WeaponResultEffect>(template, _nullWeaponUp)!;
        _weaponEffect.Initialize(_modelCameraInfo, _result, playsSound, _resourceManager);
        ClearWeaponEffects();
        SetState(state);
    }

    void ShowDrawnRunes()
    {
        _composeEffect.Object.Active = false;
        _runesEffect = Resources.Instantiate<PanelGetRunesEffect>("2D/Prefab/Compose/Panel_RuneGet", _nullRune)!;
        _runesEffect.Initialize(Object, _resourceManager);
        _runesEffect.SetRunes(_result.runeIds);
        _runesEffect.Play();
        SetState(SeqState.GetRuneSuccess);
    }

    void FadeToRuneSetting()
    {
        SequenceManager.ShowTouchPlease(false);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        FadeTo(OpenRuneSetting);
    }

    void FadeTo(Action next)
    {
        // Taps are held back for the length of the fade, and released before next runs, so that
        // next starts from the normal state.
        _isFingarTapStop = true;
        SequenceManager.StartTransition(TransitionType.FadeWait, () =>
        {
            SequenceManager.FinishTransition();
            _isFingarTapStop = false;
            next();
        });
    }

    void OpenRuneSetting()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _composeEffect.Object.Active = false;
        _runesEffect?.Object.Destroy();
        // The flags go even if an evolved weapon is still to be shown, because CallDecideRunes
        // goes by the mode and not by them.
        ClearWeaponEffects();
        SetState(SeqState.RuneSelect);
        _setRunes = Resources.Instantiate<PanelSetRunes>("2D/Prefab/Compose/Panel_SetRune", _nullRune)!;
        _setRunes.Initialize(Object, _resourceManager, _modelCameraInfo, _camera, _root3D);
        _setRunes.SetInfo(_result);
    }

    void ShowRuneNotice()
    {
        SequenceManager.ShowTouchPlease(false);
        SetState(SeqState.RuneReleaseDialog);
        _weaponEffect?.HideModel(true);
        var dialog = Resources.Instantiate<PanelRuneReleaseDialog>("2D/Prefab/Common/Ver3/Panel_RuneReleaseDialog", _nullDialog)!;
        dialog.Initialize(Object);
        dialog.BringIn(() =>
        {
            // Recorded when the dialog is answered, not when it opens. SetNextEffect then takes up
            // the sequence that the notice had halted.
            daRune.SaveRuneReleaseDialogPlayerPrefs();
            dialog.Dismiss(destroy: true);
            SetNextEffect();
        }, null);
    }
}
