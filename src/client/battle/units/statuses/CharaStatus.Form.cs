namespace Veylorn;

// Another body for a while. A form of the first kind ends with its time, one of the second when the unit next turns to something else.
public sealed partial class CharaStatus
{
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

    ChangeFormParam? _form;

    public bool isChangedForm => _form is not null;
    public bool isChangedForm2 => _form is { IsSecondKind: true };
    public bool isReqFlashing => _form is { Time: > 0 and < FormWarning };

    public int GetAddAttackNum() => _form?.AddAttackNum ?? 0;
    public float GetAddAttackRevision() => _form?.AddRevision ?? 0;
    public string GetOverrideBulletName() => _form is { Time: > 0 } ? _form.BulletName : "";
    public BULLET_SE_TYPE GetOverrideBulletSeType(BULLET_SE_TYPE def) => _form is { Time: > 0 } ? _form.BulletSound : def;

    /// <summary>A unit that has changed already keeps that body and takes the new numbers. No time or no model changes it back.</summary>
    public void ChangeForm(float time, string modelName, int addAttackNum, float addAttackRevision, bool useSkillEnd, int wepHideType, string effectName,
        string bulletEffectName, BULLET_SE_TYPE bulletSeType, SKILL_TYPE skill_type, int mot_id, float body_scale)
    {
        if (time == 0 || string.IsNullOrEmpty(modelName))
        {
            ClearChangeForm();
            return;
        }
        if (_form is null)
        {
            _myBehavior.initializeChangeFormBody(modelName, mot_id, body_scale);
            _myBehavior.SetEnableDispBodyType(eCharaDispBodyType.ChangeForm, true, body_scale);
            _form = new() { BulletName = bulletEffectName };
            if (!string.IsNullOrEmpty(effectName))
                _form.Effect = _myBehavior.AttachLastingEffect(effectName, GroundManager._vOffsetEffectBack);
            if (Param.hasDenjuSkill)
                Param.isSelectDenjuSkill = false;
            ShowFormWeapon(_myBehavior.WeaponModelCtrl1, hide: wepHideType is HideBothWeapons or HideMainWeapon);
            ShowFormWeapon(_myBehavior.WeaponModelCtrl2, hide: wepHideType is HideBothWeapons);
        }
        (_form.Time, _form.AddAttackNum, _form.AddRevision, _form.BulletSound) = (time, addAttackNum, addAttackRevision, bulletSeType);
        (_form.EndsWithSkill, _form.IsSecondKind, _form.LastMode) = (useSkillEnd, skill_type == SKILL_TYPE.CHANGE_FORM2, null);
    }

    public void ClearChangeForm()
    {
        if (_form is null)
            return;
        BattleEffectManager.Release(_form.Effect);
        _form = null;
        _myBehavior.SetEnableDispBodyType(eCharaDispBodyType.ChangeForm, false, _myBehavior._bodyLocalScale.X);
        ShowFormWeapon(_myBehavior.WeaponModelCtrl1, hide: false);
        ShowFormWeapon(_myBehavior.WeaponModelCtrl2, hide: false);
    }

    public void AddChangeFormTime(float time)
    {
        if (_form is { Time: > 0 })
            _form.Time += time;
    }

    public void ReqClearChangeFormeBySkillEnd()
    {
        if (_form is { EndsWithSkill: true })
            ClearChangeForm();
    }

    void ShowFormWeapon(CharaWeaponModel hand, bool hide)
    {
        hand.SetHide(CharaWeaponModel.HIDE_TYPE.ChangeForm, hide);
        hand.ShowChangeFormWeapon(isChangedForm);
    }

    void UpdateForm(float dt)
    {
        if (_form is not { } form)
            return;
        var mode = _myBehavior.GetBehaviorMode();
        if (form is { LastMode: null, Time: >= 0 } && (form.Time -= dt) <= FormEnd)
            form.LastMode = mode == eBehaviorMode.Wait ? eBehaviorMode.MAX : mode;
        if (form.LastMode is { } last && (!form.IsSecondKind || (mode != last && !_myBehavior._bSkillAction)))
            ClearChangeForm();
    }
}
