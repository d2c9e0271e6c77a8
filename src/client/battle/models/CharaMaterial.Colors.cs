/*
 * Keeps two colours for a body and writes them to its materials: a main one, from base colour,
 * brightness and damage flash, and an added one, from blinking or the unit's mode. Setters such as
 * SetDamage, SetHeal and SetBlink start an effect, and UpdateColors, meant to run once a frame,
 * carries it on. The state of it all is in _look. A skill action overrides both colours while it
 * lasts.
 */
namespace Veylorn;

// The main colour dims and flashes a body; the added one pulses with what the unit is under.
public sealed partial class CharaMaterial
{
    public enum eMatMode { None, ParamUp, Stop, Heal, SteelGuard }

    const float FlashSeconds = 0.4f, _dmgCountMax = 0.3f, PowerPulseSeconds = 0.7f, HealSeconds = 1, BlinkSeconds = 0.5f;

    struct Look()
    {
        public Color _baseColor = Color.White, _nowBlendColor = Color.White, _nowAddColor = Color.Black;
        public float _blendRate = 1, _modeCount, _dmgCount, _blinkTimer;
        public eMatMode _matMode;
        public bool _dmgPoison, _isBlink;
    }

    /// <summary>
    /// It must be new() and not default, which would skip the initialisers and leave a blend rate
    /// of 0, a black body.
    /// </summary>
    Look _look = new();

    /// <summary>
    /// The base is stored without the blend rate, so the rate can change later without building up.
    /// </summary>
    public void SetBaseColor(Color color) => SetBlendColor(_look._baseColor = color);

    /// <summary>Tints the body until the base colour is next written.</summary>
    public void SetBlendColor(Color color, bool ignoreRate = false)
    {
        _look._nowBlendColor = ignoreRate ? color : color * new Color(_look._blendRate, _look._blendRate, _look._blendRate);
        Write("_Color", _look._nowBlendColor);
    }

    /// <summary>How bright the base colour is.</summary>
    public void SetBlendRate(float rate)
    {
        _look._blendRate = rate;
        SetBlendColor(_look._baseColor);
    }

    public void SetAddColor(Color color) => Write("_AddColor", _look._nowAddColor = color);

    public void SetDamage(bool isPoison)
    {
        (_look._dmgCount, _look._dmgPoison) = (FlashSeconds, isPoison);
        Flash();
    }

    /// <summary>
    /// Sets the mode directly and restarts its clock, so a second heal begins the pulse anew.
    /// </summary>
    public void SetHeal() => (_look._matMode, _look._modeCount) = (eMatMode.Heal, 0);

    public void SetBlink(bool enable)
    {
        (_look._isBlink, _look._blinkTimer) = (enable, 0);
        // Black must be written here, since UpdateColors writes no added colour while the mode
        // stays None.
        if (!enable)
            SetAddColor(Color.Black);
    }

    void TakeFieldColor() => SetBaseColor(GroundManager.Get()?.charaColor ?? _look._baseColor);

    void UpdateColors()
    {
        // A heal holds for its full second over whatever the unit's state would show.
        var mode = _look is { _matMode: eMatMode.Heal, _modeCount: < HealSeconds } ? eMatMode.Heal : ModeOfUnit();
        var hasChanged = mode != _look._matMode;
        if (hasChanged)
        {
            (_look._matMode, _look._modeCount) = (mode, 0);
            SetBlendColor(_look._baseColor);
        }
        _look._modeCount += Time.Delta;
        if (_look._dmgCount > 0)
        {
            _look._dmgCount -= Time.Delta;
            // The last call comes with the count at or below zero and so writes the calm colour,
            // ending the flash cleanly.
            Flash();
        }

        // This comes after the flash so that it wins over it.
        if (_myBehavior is { _bSkillAction: true })
        {
            SetBlendColor(_look._baseColor);
            SetAddColor(Color.Black);
        }
        else if (_look._isBlink)
            SetAddColor(Pulse(new(0.3f, 0.3f, 0.3f), _look._blinkTimer += Time.Delta, BlinkSeconds));
        else if (hasChanged || mode != eMatMode.None)
            SetAddColor(mode switch
            {
                eMatMode.ParamUp => Pulse(new(0.4f, 0.35f, 0), _look._modeCount, PowerPulseSeconds),
                eMatMode.Heal => Pulse(new(0, 0.5f, 0), _look._modeCount, HealSeconds),
                eMatMode.Stop => new(0.5f, 0.5f, 0.5f),
                eMatMode.SteelGuard => new(0, 1, 1),
                _ => Color.Black,
            });

        // Rises from black to the peak at half time and back: ParamUp is brightest 0.35 seconds
        // into each 0.7.
        static Color Pulse(Color peak, float time, float seconds) => Color.Lerp(Color.Black, peak, MathF.Sin(MathF.PI * (time % seconds) / seconds));
    }

    void Flash()
    {
        var calm = _look._baseColor * new Color(_look._blendRate, _look._blendRate, _look._blendRate);
        var flash = new Color(1, 0, _look._dmgPoison ? 1 : 0);
        // The count starts at 0.4 but is divided by 0.3, so the flash holds full for 0.1 seconds
        // and then fades; at 0.15 it is half. calm already holds the blend rate, which would be
        // applied twice without ignoreRate.
        SetBlendColor(Color.Lerp(calm, flash, Math.Clamp(_look._dmgCount / _dmgCountMax, 0, 1)), ignoreRate: true);
    }

    /// <summary>
    /// Outside the battle phase, or without a status, there is no mode. Otherwise the first match
    /// wins: steel guard, then stop, then power-up.
    /// </summary>
    eMatMode ModeOfUnit() =>
        _myBehavior is not { _charaStatus: { } status } unit || BattleManager.Get()?.battleSeq != eBattleSeq.Battle ? eMatMode.None
        : status.isSteelGuard ? eMatMode.SteelGuard : status.isStop ? eMatMode.Stop : IsPoweredUp(unit) ? eMatMode.ParamUp : eMatMode.None;

    /// <summary>
    /// One boost is enough. Attack factors count above 1, but defence factors and the enemy-count
    /// move factor count below 1. PlayerManager must exist by the time this runs.
    /// </summary>
    static bool IsPoweredUp(CharaBehavior unit)
    {
        var (param, status, party) = (unit._param, unit._charaStatus, PlayerManager.Get()!);
        return param.isAbilityAttackPowerUp() || param.isAbilityDefencePowerUp() || param.chainStoryAtk > 1 || param.isBattleConditionUp()
            || status._support_SupportAttack > 1 || status._support_SupportGuard > 0
            || (status._support_SupportRegist | status._support_ShieldRegist | status.GetReflectionRegist() | status._support_ShieldFlag) != 0
            || Strengthens(status.Support2) || Strengthens(status.Support3) || Strengthens(status.Support4)
            || status.Support2._defense < 1 || status.Support3._defense < 1 || status.GetSupportFlag2to4() != 0
            || param.GetInvisible2Buf_attack() > 1 || param.GetInvisible2Buf_defense() < 1
            || party.GetAbilityEnemyCount_attack(unit) > 1 || party.GetAbilityEnemyCount_move(unit) < 1;

        static bool Strengthens(TimePowerUpData support) => support._attackNormal > 1 || support._attackSkill > 1;
    }

    void Write(string property, Color color)
    {
        foreach (var renderer in _invisibleTransData)
            foreach (var material in renderer.Materials)
                material?.Set(property, color);
    }
}
