using System.Numerics;

namespace Veylorn;

/// <summary>The gauge that follows a unit on the screen: its life, its skill gem, its marks and the texts that rise from it.</summary>
public sealed partial class StatusGage : Component
{
    public enum eDisplayType { Life, Experience }

    const int _depthPlayer = -10000, _depthEnemy = -20000, _maxHPVal = 100;
    const float HalfWidth = 50, Ceiling = 300, TrailHold = 0.2f, BarSeconds = 0.3f, CheeringLift = 0.5f;

    /// <summary>Highest place of a gauge that shows experience: above it is written how much, and above that stands the title.</summary>
    const float ExperienceCeiling = 126;

    /// <summary>In a full party the neighbours' numbers are close on both sides.</summary>
    const float LevelUpScale = 0.75f;

    static readonly Color EnemyColor = new(1, 0.7f, 0), HurtColor = new(0.9f, 1, 0.2f), HealthyColor = new(0.09019608f, 1, 0);
    static readonly Color LevelUpColor = new(0.99f, 0.45f, 0.09f);

    // For an ally, an enemy and a helper.
    static readonly string[] _frameName = ["btl_gui_HPguageBox_01", "btl_gui_HPguageBox_03", "btl_gui_HPguageBox_02"];
    static readonly string[] _jemFrameName = ["btl_gui_HPguageJem_01", "btl_gui_HPguageJem_01", "btl_gui_HPguageJem_02"];

    [Ui] SceneObject _objGageBase, _nullHpGauge, _nullGageHP, _nullGageOverHP, _nullGageDamage, _nullGageOverDamage, _selectedMark;
    [Ui] Sprite _sprHP, _sprFrame, _sprJemFrame, _sprSSkillBase, _sprGuest;

    public CharaBehavior? _parent;
    public Vector3 _offset3DPosition, _offset3DPosition2;

    readonly List<Widget> _widgetList = [];
    eDisplayType _displayType;
    eCharaType _widgetType;
    int _currentHP = _maxHPVal, _currentLevel, _depth;
    float _currentDamage = _maxHPVal, _animHPCounter, _gageAnimSpeed, _currentExpRate, _targetExpRate, _gaugeScale;
    bool _animateGage;
    Vector3 _prePos3D = new(float.NaN);
    Vector2 _placedFor;

    public CharaBehavior? ParentChara { get => _parent; set => _parent = value; }

    protected override void OnCreate()
    {
        _widgetList.AddRange(Object.GetAllBelow<Widget>());
        _otherIconBasePos = _nullOtherIcon.LocalPosition;
        Object.Active = false;
    }

    /// <param name="hp">In percent, as everywhere here; above 100 is life beyond the maximum.</param>
    public void Initialize(
        int hp, eCharaType type, bool isHelper, bool isFriend, bool isSPHelper, bool isMaster, bool isDisciple,
        Vector3 pos3d, Vector3 offset3d, float scale, bool isOwnHelper, bool hasAbilityGauge)
    {
        // The gauge's last owner may have been hidden, or a hero, or have been shown its experience.
        Object.Active = _objGageBase.Active = _nullHpGauge.Active = _nullGageOverHP.Active = true;
        SetHPScale(hp);
        SetDamageScale(hp);
        _currentHP = hp;
        _currentDamage = hp;
        _animHPCounter = 0;
        _gageAnimSpeed = 0;
        _animateGage = false;
        _objGageBase.LocalX = -HalfWidth * scale;
        _objGageBase.LocalScale = new(scale, scale, 1);

        var isAlly = type == eCharaType.PLAYER;
        var kind = isHelper ? 2 : isAlly ? 0 : 1;
        _sprFrame.SpriteName = _sprSSkillBase.SpriteName = _frameName[kind];
        _sprJemFrame.SpriteName = _jemFrameName[kind];
        (_widgetType, _offset3DPosition, _offset3DPosition2, _gaugeScale) = (type, offset3d, default, scale);
        if (InterfaceManager.Get())
            UpdatePosition(pos3d, 0, false);

        _sprGuest.Object.Active = isAlly && isHelper;
        _sprGuest.SpriteName = isSPHelper ? "btl_gui_SPguest_logo_01"
            : "btl_gui_guest_logo_0" + (isMaster ? 3 : isDisciple ? 4 : isFriend ? 2 : isOwnHelper ? 6 : 1);
        _sprHP.Color = EnemyColor;
        TintHP(hp);
        _nullJem.Active = isAlly;
        _sprJem.Object.Active = _nullNoSkill.Active = false;
        _nullAbilityGage.Active = hasAbilityGauge;
        _animAbilityGage.Sample(AbilityGageOut, 0);
        ClearStatusIcons();
    }

    public void SetParent(SceneObject parent)
    {
        Object.SetParent(parent);
        Object.ResetLocal();
    }

    public void SetActive(bool active) => _objGageBase.Active = active;

    /// <param name="index">Of two units at the same height, the one with the larger index is drawn on top.</param>
    /// <param name="bClamp">Keeps the gauge on the screen when the unit is not.</param>
    public void UpdatePosition(Vector3 pos3d, int index, bool bClamp)
    {
        if (!Object.IsLive)
        {
            if (InterfaceManager.Get() is not { } hud)
                return;
            Object.Active = true;
            SetParent(hud.GetParentIndicator());
        }
        var at = pos3d + _offset3DPosition + _offset3DPosition2;
        if (CameraManager.Get()?.isCameraMove != true && Vector3.DistanceSquared(at, _prePos3D) < 1e-10f && _placedFor == Screen.Size)
            return;
        (_prePos3D, _placedFor) = (at, Screen.Size);
        if (bClamp)
        {
            var (left, right) = _gaugeScale > 1 ? (0.75f, 0.5f) : (0.35f, 0.2f);
            at.X = Math.Clamp(at.X, left, GroundManager.groundWidth * GroundManager.boxWidth - right);
        }
        var gui = Object.Position = Hud.ToGui(at);
        if (bClamp)
            Object.LocalY = Math.Min(Object.LocalY, _displayType == eDisplayType.Experience ? ExperienceCeiling : Ceiling);
        SetDepth(-(int)(gui.Y * Screen.Height) * 20 + index * 10 + (_widgetType == eCharaType.PLAYER ? _depthPlayer : _depthEnemy));
    }

    /// <summary>Among its own widgets the order of the template decides.</summary>
    public void SetDepth(int depth)
    {
        _depth = depth;
        foreach (var widget in _widgetList)
            widget.Depth = depth;
        _heroicGauge?.UpdateDepth(depth);
        for (var i = 0; i < _nullCounters.Children.Count; i++)
            _nullCounters.Children[i].Get<GetNumLabel>()?.SetDepth(depth + CounterDepth);
    }

    public int GetCurrentHP() => _currentHP;

    /// <summary>A loss shows at once and leaves a trail that drains after a moment; a gain fills up.</summary>
    public void SetHPGage(int hp)
    {
        if (_displayType == eDisplayType.Experience || hp < 0 || hp == _currentHP)
            return;
        TintHP(hp);
        if (hp < _currentHP)
        {
            SetHPScale(hp);
            if (_animHPCounter <= 0)
                _animHPCounter = TrailHold;
        }
        else
        {
            (_currentDamage, _animHPCounter) = (_currentHP, 0);
            SetDamageScale(_currentDamage);
        }
        (_currentHP, _animateGage, _gageAnimSpeed) = (hp, true, MathF.Abs(_currentDamage - hp) / BarSeconds);
    }

    public void SetHPScale(float percent) => SetBars(_nullGageHP, _nullGageOverHP, percent);
    public void SetDamageScale(float percent) => SetBars(_nullGageDamage, _nullGageOverDamage, percent);

    public void SetExpScale(float share)
    {
        SetHPScale(share * _maxHPVal);
        SetDamageScale(0);
    }

    static void SetBars(SceneObject bar, SceneObject over, float percent)
    {
        bar.SetScaleX(Math.Clamp(percent / _maxHPVal, 0, 1));
        over.SetScaleX(Math.Clamp(percent / _maxHPVal - 1, 0, 1));
    }

    void TintHP(int hp)
    {
        if (_widgetType == eCharaType.PLAYER)
            _sprHP.Color = IsHero ? Hud.Yellow : hp <= _maxHPVal / 2 ? HurtColor : HealthyColor;
    }

    void AnimateHPGage()
    {
        if (_animHPCounter > 0)
        {
            _animHPCounter -= Time.Delta;
            return;
        }
        var step = _gageAnimSpeed * Time.Delta;
        if (_currentDamage > _currentHP)
            _currentDamage = Math.Max(_currentHP, _currentDamage - step);
        else
            SetHPScale(_currentDamage = Math.Min(_currentHP, _currentDamage + step));
        SetDamageScale(_currentDamage);
        _animateGage = _currentDamage != _currentHP;
    }

    /// <summary>After a win the bar shows experience. Rates are the level plus the share of the way to the next.</summary>
    public void SetExperience(float baseRate, float targetRate, string msg, bool maxLv)
    {
        _displayType = eDisplayType.Experience;
        // Close to the camera and cheering, the unit would have it before its face.
        _offset3DPosition2.Y = CheeringLift;
        (_currentExpRate, _targetExpRate, _currentLevel) = (baseRate, targetRate, (int)baseRate);
        (_gageAnimSpeed, _animateGage) = (targetRate - baseRate, !maxLv);
        SetExpScale(maxLv ? 1 : baseRate % 1);
        SetResultTextDispTime(maxLv ? "MAX" : msg, maxLv ? Hud.Red : Hud.Yellow, 60);
        _sprHP.Color = Hud.Yellow;
        _nullJem.Active = _nullGageOverHP.Active = false;
    }

    void AnimateExperience()
    {
        _currentExpRate = Math.Min(_targetExpRate, _currentExpRate + _gageAnimSpeed * Time.Delta);
        _animateGage = _currentExpRate < _targetExpRate;
        SetExpScale(_currentExpRate % 1);
        if ((int)_currentExpRate <= _currentLevel)
            return;
        _currentLevel = (int)_currentExpRate;
        SetResultText("LEVELUP!", LevelUpColor, LevelUpScale);
    }

    protected override void OnFrame()
    {
        if (_animateGage && _displayType == eDisplayType.Life)
            AnimateHPGage();
        else if (_animateGage)
            AnimateExperience();
        _selectedMark.Active = _parent && Arena.IsFighting && InterfaceManager.Get()?._panelCharaInfo.GetCurrentChara() == _parent;
        UpdateJem();
        UpdateTexts();
        UpdatePopups();
        UpdateOtherIcon();
        UpdateCounters();
        PulseSkillGauge();
        UpdateStatusIcons();
        UpdateHeroicGauge();
    }

    /// <summary>Forgets its unit, to wait in the pool for the next.</summary>
    public void Reset()
    {
        (_displayType, _widgetType, _parent, _animateGage) = (eDisplayType.Life, eCharaType.PLAYER, null, false);
        _currentHP = _maxHPVal;
        _currentDamage = _maxHPVal;
        _currentExpRate = 0;
        _targetExpRate = 0;
        _currentLevel = 0;
        (_offset3DPosition, _offset3DPosition2, _gaugeScale, _prePos3D) = (default, default, 0, new(float.NaN));
        _sprGuest.Object.Active = false;
        ClearDispQueue();
        clearTextDamage();
        _counter = _counterStat = -1;
        ResetSkill();
        ResetCounters();
        ResetMarks();
    }
}
