/*
 * Swaps a unit's body for another model, with extra attacks, other bullets and hidden weapons.
 * ChangeForm builds the body and fills _changeFormParam, which is null while the unit has its own;
 * the getters read it and fall back to neutral values. UpdateForm counts the time down, notes in
 * LastMode what the unit was doing when it ran out, and decides when to call ClearChangeForm. The
 * end of a skill, or a ChangeForm without time or model, leads there too.
 */
namespace Veylorn;

// Another body for a while. A form of the first kind ends with its time, one of the second when the unit next turns to something else.
public sealed partial class CharaStatus
{
    /// <summary>
    /// A form asks for flashing in its last 5 seconds, and 0.01 seconds left already count as over.
    /// </summary>
    const float FormWarning = 5, FormEnd = 0.01f;
    const int HideBothWeapons = 1, HideMainWeapon = 2;

    sealed class ChangeFormParam
    {
        public bool IsSecondKind, EndsWithSkill;
        /// <summary>Below 0 for no end.</summary>
        public float Time;
        public int AddAttackNum;
        public float AddRevision;
        public string BulletName = "";
        public BULLET_SE_TYPE BulletSound;
        public SceneObject? Effect;
        /// <summary>What the unit was doing when the time ran out.</summary>
        public eBehaviorMode? LastMode;
    }

    ChangeFormParam? _changeFormParam;

    public bool isChangedForm => _changeFormParam is not null;
    public bool isChangedForm2 => _changeFormParam is { IsSecondKind: true };
    public bool isReqFlashing => _changeFormParam is { Time: > 0 and < FormWarning };

    public int GetAddAttackNum() => _changeFormParam?.AddAttackNum ?? 0;
    public float GetAddAttackRevision() => _changeFormParam?.AddRevision ?? 0;
    /// <summary>
    /// Bullet and sound are replaced only while Time is above 0, so an endless form leaves both
    /// alone.
    /// </summary>
    public string GetOverrideBulletName() => _changeFormParam is { Time: > 0 } ? _changeFormParam.BulletName : "";
    public BULLET_SE_TYPE GetOverrideBulletSeType(BULLET_SE_TYPE def) => _changeFormParam is { Time: > 0 } ? _changeFormParam.BulletSound : def;

    /// <summary>A unit that has changed already keeps that body and takes the new numbers. No time or no model changes it back.</summary>
    public void ChangeForm(float time, string modelName, int addAttackNum, float addAttackRevision, bool useSkillEnd, int wepHideType, string effectName,
        string bulletEffectName, BULLET_SE_TYPE bulletSeType, SKILL_TYPE skill_type, int mot_id, float body_scale)
    {
        if (time == 0 || string.IsNullOrEmpty(modelName))
        {
            ClearChangeForm();
            return;
        }
        if (_changeFormParam is null)
        {
            _myBehavior.initializeChangeFormBody(modelName, mot_id, body_scale);
            _myBehavior.SetEnableDispBodyType(eCharaDispBodyType.ChangeForm, true, body_scale);
            _changeFormParam = new() { BulletName = bulletEffectName };
            if (!string.IsNullOrEmpty(effectName))
                _changeFormParam.Effect = _myBehavior.AttachLastingEffect(effectName, GroundManager._vOffsetEffectBack);
            if (Param.hasDenjuSkill)
                Param.isSelectDenjuSkill = false;
            // ShowFormWeapon reads isChangedForm, so _changeFormParam has to be set before these
            // two calls.
            ShowFormWeapon(_myBehavior.WeaponModelCtrl1, hide: wepHideType is HideBothWeapons or HideMainWeapon);
            ShowFormWeapon(_myBehavior.WeaponModelCtrl2, hide: wepHideType is HideBothWeapons);
        }
        // Setting LastMode back to null lets a form that has run out, but still waits for a change
        // of mode, count down again.
        var form = _changeFormParam;
        (form.Time, form.AddAttackNum, form.AddRevision, form.BulletSound) = (time, addAttackNum, addAttackRevision, bulletSeType);
        (form.EndsWithSkill, form.IsSecondKind, form.LastMode) = (useSkillEnd, skill_type == SKILL_TYPE.CHANGE_FORM2, null);
    }

    public void ClearChangeForm()
    {
        if (_changeFormParam is null)
            return;
        // Released while the record still holds it. The field is then emptied before
        // ShowFormWeapon, which would otherwise still see a changed form.
        BattleEffectManager.Release(_changeFormParam.Effect);
        _changeFormParam = null;
        _myBehavior.SetEnableDispBodyType(eCharaDispBodyType.ChangeForm, false, _myBehavior.bodyLocalScale.X);
        ShowFormWeapon(_myBehavior.WeaponModelCtrl1, hide: false);
        ShowFormWeapon(_myBehavior.WeaponModelCtrl2, hide: false);
    }

    public void AddChangeFormTime(float time)
    {
        // Adding 5 to an endless form's -1 would leave it 4 seconds, so only a positive time
        // grows.
        if (_changeFormParam is { Time: > 0 })
            _changeFormParam.Time += time;
    }

    public void ReqClearChangeFormeBySkillEnd()
    {
        if (_changeFormParam is { EndsWithSkill: true })
            ClearChangeForm();
    }

    void ShowFormWeapon(CharaWeaponModel hand, bool hide)
    {
        hand.SetHide(CharaWeaponModel.HIDE_TYPE.ChangeForm, hide);
        hand.ShowChangeFormWeapon(isChangedForm);
    }

    void UpdateForm(float dt)
    {
        if (_changeFormParam is not { } form)
            return;
        var mode = _myBehavior.GetBehaviorMode();
        if (form is { LastMode: null, Time: >= 0 })
        {
            form.Time -= dt;
            // A waiting unit gets MAX, which differs from its mode, so even a form of the second
            // kind ends in this same call unless a skill action runs. In another mode LastMode
            // equals the mode, and such a form stays until that changes.
            if (form.Time <= FormEnd)
                form.LastMode = mode == eBehaviorMode.Wait ? eBehaviorMode.MAX : mode;
        }
        if (form.LastMode is { } last && (!form.IsSecondKind || (mode != last && !_myBehavior._bSkillAction)))
            ClearChangeForm();
    }
}
