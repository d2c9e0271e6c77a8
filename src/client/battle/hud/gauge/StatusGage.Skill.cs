/*
 * Drives the skill gem, the two ability bars and the gauge that replaces a hero's life. Callers
 * set times and rates, while UpdateJem, PulseSkillGauge and UpdateHeroicGauge, run from OnFrame,
 * choose the sprite, colour the full bars and pass on the hero's time. The unit in _parent decides
 * the gem's look and whether a hero gauge may exist. ResetSkill clears all this before the gauge
 * serves another unit.
 */
namespace Veylorn;

// The gem that tells whether the skill can be used, the bar of gauge abilities, and a hero's time.
public sealed partial class StatusGage
{
    const string AbilityGageOut = "BattleStatusGageSSkill_out";
    const string _jemNameFlash = "btl_gui_Jem_00", _jemNameEnable = "btl_gui_Jem_01", _jemNameUnionSkill = "btl_gui_Jem_01a";
    const string _jemNameDenju = "btl_gui_Jem_02", _jemKSympathy = "btl_gui_Jem_03", _jemSSympathy = "btl_gui_Jem_04";
    const float PulseSeconds = 1.5f;

    static readonly Color _sskillCollor = new(1, 0.647f, 0), _overSskillCollor = new(1, 0.23529412f, 0);

    [Ui] SceneObject _nullJem, _nullNoSkill, _nullAbilityGage, _nullHeroicGauge;
    [Ui] Sprite _sprJem, _sprSSkill, _sprOverSSkill;
    [Ui] ClipPlayer _animAbilityGage;

    float _jemCounter, _sskillRate, _overSskillRate, _sskillColorTime, _overSskillColorTime;
    HeroicGauge? _heroicGauge;

    bool IsHero => _parent && _parent._heroWork._bHero;

    /// <summary>
    /// The first match wins, so a union skill outranks the sympathies. The null arm also covers a
    /// missing _parent, which lets the later arms use it freely.
    /// </summary>
    string jemName => _parent?._param switch
    {
        null => _jemNameEnable,
        var unit when _parent.HasUnionEnchant() || unit.isSelectUnionSkill => _jemNameUnionSkill,
        { isSelectDenjuSkill: true } => _jemNameDenju,
        var unit when unit.CanKSympathy() => _jemKSympathy,
        var unit when unit.CanSSympathy() => _jemSSympathy,
        _ => _jemNameEnable,
    };

    /// <param name="time">Seconds left in which the skill would go on with the chain; the gem flashes meanwhile.</param>
    public void SetSPJem(ELEMENT_TYPE mana, bool isEnable, float time)
    {
        _sprJem.Object.Active = isEnable;
        // UpdateJem doesn't count this down, so the flashing follows the times that callers pass.
        if (isEnable)
            _jemCounter = time;
    }

    public void DisableJem(bool disable) => _nullJem.Active = !disable;
    public void SetSilent2D(bool silent) => _nullNoSkill.Active = silent;

    void UpdateJem()
    {
        if (!_sprJem.Object.Active)
            return;
        // Bit 16 changes every 16 steps: each 0.16 seconds normally, and each 0.08 in the last two
        // seconds. At 3 seconds, 300 & 16 is 0 and the gem looks normal; at 2.8, 280 & 16 is 16
        // and it flashes.
        var flashes = _jemCounter > 0 && ((int)(_jemCounter * (_jemCounter <= 2 ? 200 : 100)) & 16) != 0;
        _sprJem.SpriteName = flashes ? _jemNameFlash : jemName;
    }

    public void SetSSkillGauge(float rate) => SetHyperModeGauge(rate, rate >= 1);
    public void SetAwakenGauge(float rate) => SetSSkillGauge(rate);

    public void SetHyperModeGauge(float rate, bool isFull)
    {
        _sprSSkill.Object.SetScaleX(_sskillRate = Math.Clamp(rate, 0, 1));
        _sprOverSSkill.Enabled = false;
        // A bar that isn't full returns to its base colour, and its next pulse begins from the
        // start.
        if (!isFull)
            (_sskillColorTime, _sprSSkill.Color) = (0, _sskillCollor);
    }

    public void SetOverSSkillGauge(float rate)
    {
        _sprOverSSkill.Object.SetScaleX(_overSskillRate = Math.Clamp(rate, 0, 1));
        _sprOverSSkill.Enabled = true;
        if (rate < 1)
            (_overSskillColorTime, _sprOverSSkill.Color) = (0, _overSskillCollor);
    }

    // The bar leaves while its power is in use.
    public void SetAwaken() => _animAbilityGage.Restart(AbilityGageOut);
    public void SetHyperMode() => SetAwaken();
    public void ShowAwakenGauge() => _animAbilityGage.Restart(AbilityGageOut, backwards: true);
    public void ShowHyperModeGauge() => ShowAwakenGauge();

    /// <summary>
    /// One bar pulses at a time: the over bar once it is full, else the lower one if that is full.
    /// </summary>
    void PulseSkillGauge()
    {
        if (_sskillRate < 1)
            _sskillColorTime = _overSskillColorTime = 0;
        else if (_overSskillRate >= 1)
            _sskillColorTime = _overSskillColorTime = Pulse(_sprOverSSkill, _overSskillCollor, _overSskillColorTime);
        else
            (_sskillColorTime, _overSskillColorTime) = (Pulse(_sprSSkill, _sskillCollor, _sskillColorTime), 0);

        static float Pulse(Sprite bar, Color color, float time)
        {
            // Stopping exactly at PulseSeconds makes the remainder below 0, which starts the next
            // pulse. The colour is pure white at about 0.94 seconds and still a fifth white at the
            // end.
            time = Math.Min(time + Time.Delta, PulseSeconds);
            bar.Color = Color.Lerp(color, Color.White, MathF.Pow(MathF.Sin(time / PulseSeconds * MathF.PI * 0.8f), 3));
            return time % PulseSeconds;
        }
    }

    /// <summary>A hero can't be hurt: its time takes the place of its life.</summary>
    public void ShowHeroicSkillGauge()
    {
        if (!IsHero || _heroicGauge)
            return;
        _heroicGauge = Templates.Create<HeroicGauge>("Battle/HeroicSkillGage", _nullHeroicGauge);
        _heroicGauge?.InitHeroicGauge(_parent!.GetHeroTimeMax());
        // Its widgets are created after OnCreate filled _widgetList, so the depth has to be passed
        // on separately here and in SetDepth.
        _heroicGauge?.UpdateDepth(_depth);
        _nullHpGauge.Active = false;
    }

    void UpdateHeroicGauge()
    {
        // The display stands still during the parachute drop and, if there is a battle manager,
        // whenever there is no fighting.
        if (!_heroicGauge || !IsHero || _parent!.isParachuting || BattleManager.Get() && !Arena.IsFighting)
            return;
        var (all, passed) = (_parent.GetHeroTimeMax(), _parent.GetHeroPassTime());
        // With 20 seconds in all and 5 passed, it shows 15 and a fill of 0.75.
        _heroicGauge.UpdateHeroicGauge(all - passed, 1 - passed / all);
    }

    void ResetSkill()
    {
        _jemCounter = _sskillRate = _overSskillRate = _sskillColorTime = _overSskillColorTime = 0;
        _nullJem.Active = _sprJem.Object.Active = _nullNoSkill.Active = _nullAbilityGage.Active = false;
        _heroicGauge?.Object.Destroy();
        // Lets ShowHeroicSkillGauge create a new one for the next hero; Initialize switches the
        // life bar back on.
        _heroicGauge = null;
    }
}
